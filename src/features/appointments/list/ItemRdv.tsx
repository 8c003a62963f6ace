// Only the gallery uses this file.
import { memo } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import substitutePicture from '@/assets/images/img/substitute.png';
import { useRetakeAppointment } from '@/components/appointments/useRetakeAppointment';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { AvatarProPat } from '@/components/entity/card/AvatarProPat';
import { Avatar } from '@/components/molecules/Avatar';
import { TlcAppointmentJoinButton } from '@/components/teleconsultation/TlcAppointmentJoinButton';
import { Button2 } from '@/forms/inputs/Button2';
import type { Appointments } from '@/models/Appointments';
import { appointmentTime } from '@/models/appointmentTime';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { navigation } from '@/navigation/navigation';
import { TLC_DEVICE_TEST } from '@/navigation/routes';
import { stringifyDate, stringifyHour } from '@/services/dates';
import { append } from '@/services/strings';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';

const { PHYSICAL, TELECONSULTATION } = DataModelConstants;

interface ItemRdvProps {
  item?: Appointments;
  hideCenter?: boolean;
  /** A new one has the row look at the clock again. */
  currentMinute?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function When({ item }: { item: Appointments }) {
  const isVisit = item.type === PHYSICAL;
  const start = appointmentTime(item.startDate, item.cardHcd, !isVisit);
  const isCancelled = item.isCancelled();
  const color = isCancelled ? colors.red : colors.txtBlack;
  return (
    <View style={[styles.when, isCancelled && styles.cancelled]}>
      {isCancelled ? (
        <Typography fontFamily={fonts.bold} color={color}>
          Annulé
        </Typography>
      ) : null}
      <Typography fontFamily={fonts.bold} color={color} style={styles.centred}>
        {stringifyDate(start, { format: 'ddd DD MMM' })}
      </Typography>
      <Typography color={color}>{stringifyHour(start)}</Typography>
      {isCancelled ? null : (
        <Icon
          name={isVisit ? 'building' : 'videocam'}
          type={isVisit ? 'FontAwesome5' : 'Ionicons'}
          size={25}
          color={colors.primary}
        />
      )}
    </View>
  );
}

function Who({ item, hideCenter }: { item: Appointments; hideCenter: boolean }) {
  const { cardHcd, patient, substituteData } = item;
  const { center, professional, publicInformation, settings } = cardHcd;
  const isVisible = settings.isVisibleOnline !== false;
  const substitute = append(substituteData?.firstName, substituteData?.lastName);
  const ownPicture = isVisible ? publicInformation.mainPicture?.s3Id : undefined;
  const name = professional.getName() || '';
  const lines = [
    hideCenter ? '' : center.name,
    professional.speciality?.name,
    substitute && t('substituteOf', { substituteFullName: name }),
  ];
  return (
    <>
      <View>
        <AvatarProPat
          source={substitute ? undefined : (ownPicture ?? center.publicInformation?.mainPicture?.s3Id)}
          standIn={substitute ? substitutePicture : undefined}
          type="center"
          style={styles.picture}
        />
        {patient.firstName ? (
          <Avatar noPress patient={patient} sizeBadge={22} styleBadge={styles.patient} />
        ) : null}
      </View>
      <View style={styles.texts}>
        <Typography fontSize={14} fontFamily={fonts.bold} color={colors.primary}>
          {isVisible ? substitute || name : center.name}
          {item.fav ? <Icon name="star" size={20} color={colors.grey} /> : null}
        </Typography>
        {lines.filter(Boolean).map((line) => (
          <Typography key={line}>{line}</Typography>
        ))}
      </View>
    </>
  );
}

/** What can be done about the appointment now. */
function Action({ item }: { item: Appointments }) {
  const { handleTakeAgain } = useRetakeAppointment();
  if (item.isCancelled()) {
    return (
      <Button2
        testID="ItemRdv/retake"
        text={t('reTakeAppointment')}
        style={styles.action}
        onPress={() => handleTakeAgain(item.cardHcd)}
      />
    );
  }
  if (item.type !== TELECONSULTATION || item.isOver()) return null;
  if (item.isTLCSoon()) return <TlcAppointmentJoinButton isSoon appointment={item} />;
  return (
    <Button2
      primary
      testID="ItemRdv/deviceTest"
      text={t('TEST_MY_DEVICE')}
      style={styles.action}
      onPress={() => navigation.navigate(TLC_DEVICE_TEST, { appointment: item })}
    />
  );
}

/** One appointment. A press opens its details. */
export const ItemRdv = memo(function ItemRdv({ item, hideCenter = false, style, testID }: ItemRdvProps) {
  if (!item) return null;
  return (
    <View style={[styles.card, style]}>
      <TouchableOpacity
        testID={testID}
        style={styles.row}
        onPress={() => navigation.navigate('AppointmentDetailsModal', { itemId: item.id })}
      >
        <When item={item} />
        <Who item={item} hideCenter={hideCenter} />
      </TouchableOpacity>
      <Action item={item} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    marginBottom: 10,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockVeryLight,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 110 },
  when: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: 90,
    padding: 6,
    borderTopLeftRadius: 8,
    backgroundColor: colors.lightBlue,
  },
  cancelled: { backgroundColor: colors.taskBackground },
  centred: { textAlign: 'center' },
  picture: { width: 50, height: 50, borderRadius: 25 },
  patient: { position: 'absolute', bottom: -4, left: -4 },
  texts: { flex: 1, gap: 2, paddingVertical: 10, paddingRight: 10 },
  action: { borderTopLeftRadius: 0, borderTopRightRadius: 0, borderRadius: 8 },
});
