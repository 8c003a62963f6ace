// Only the gallery uses this file.
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInRight, SlideInRight } from 'react-native-reanimated';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { Avatar, type AvatarPatient } from '@/components/molecules/Avatar';
import type { CardHcd } from '@/models/CardHcd';
import { appointmentTime } from '@/models/appointmentTime';
import { AppConstants } from '@/models/constants/appConstants';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { AvailabilitySlot } from '@/models/records';
import { stringUpperCaseFirst } from '@/services/strings';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { AvatarProPat } from './AvatarProPat';

const { PHYSICAL, TELECONSULTATION } = DataModelConstants;
const MOTION_TIME = 1000;

export interface DynamicAppointmentProps {
  title: string;
  /** What the slot is for; the empty text until that is known. */
  subtitle: { label: string; reasonType?: string } | '';
  fav?: boolean;
  patient: AvatarPatient;
  availability?: Pick<AvailabilitySlot, 'startDateTime'>;
  item: CardHcd & { objectType?: string };
  /** A consultation type. */
  reason?: string;
}

/** With whom, for what and when: a booking as it takes shape. */
export const DynamicAppointment = memo(function DynamicAppointment(props: DynamicAppointmentProps) {
  const { title, subtitle, fav, patient, availability, item, reason } = props;
  const kind = subtitle && reason === TELECONSULTATION ? (subtitle.reasonType ?? item.type) : undefined;
  const start =
    availability && appointmentTime(availability.startDateTime, item, reason === TELECONSULTATION);
  return (
    <View style={styles.row}>
      <View>
        <AvatarProPat source={item.publicInformation.mainPicture?.s3Id} type={item.objectType} />
        {patient.firstName ? (
          <Avatar noPress patient={patient} sizeBadge={22} styleBadge={styles.patient} />
        ) : null}
      </View>
      <View style={styles.middle}>
        <View style={styles.line}>
          <Text bold numberOfLines={1} style={styles.text}>
            {title}
          </Text>
          {fav ? <Icon name="star" size={16} color={colors.yellow} /> : null}
        </View>
        {subtitle ? (
          <Animated.View entering={FadeInRight.duration(MOTION_TIME)} style={styles.line}>
            <Text numberOfLines={1} style={styles.text}>
              {subtitle.label}
            </Text>
            {kind === TELECONSULTATION ? (
              <Icon name={AppConstants.CONSTANTS_ICONS.webcam.name} size={16} color={colors.primary} />
            ) : kind === PHYSICAL ? (
              <Icon name="building" type="FontAwesome" size={14} color={colors.primary} />
            ) : null}
          </Animated.View>
        ) : null}
      </View>
      {start ? (
        <Animated.View entering={SlideInRight.duration(MOTION_TIME)} style={styles.date}>
          {['ddd DD', 'MMMM', 'HH:mm'].map((format) => (
            <Text key={format} style={styles.text}>
              {stringUpperCaseFirst(start.format(format).toLowerCase())}
            </Text>
          ))}
        </Animated.View>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, overflow: 'hidden' },
  patient: { position: 'absolute', top: 0, left: 0 },
  middle: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  date: { alignItems: 'center' },
});
