/*
 * Draws a compact appointment card in two parts, the people and reason on one side and the time on
 * the other, with buttons to change the appointment below it. The parent passes in the display
 * values, and useEntityCardAppointmentHeader turns them into texts and colours as it does for the
 * full card. isPassed then overrides part of that result. The buttons depend on the status, on
 * isPassed and on a cancel handler being given.
 */
import { StyleSheet, View } from 'react-native';
import { TextIcon } from '@/components/atoms/TextIcon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useEntityCardProfile } from '@/components/entity/card/useEntityCardProfile';
import type { CardHcd } from '@/models/CardHcd';
import type { Patient } from '@/models/Patient';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { AppointmentChangeButtons } from './AppointmentChangeButtons';
import { AppointmentPicture } from './AppointmentPicture';
import { DelayBadge } from './DelayBadge';
import { isDelayShown, type AppointmentDisplay, type AppointmentDisplayStatus } from './display';
import { PatientChip } from './PatientChip';
import { tints } from './tints';
import { useEntityCardAppointmentHeader } from './useEntityCardAppointment';

export interface EntityCardMinimalAppointmentProps {
  /**
   * With a substitute set, this is still the regular practitioner: the substitute's name heads the
   * card and this one's goes into the 'Remplaçant de' line.
   */
  practitioner?: CardHcd;
  /**
   * A text that isn't empty replaces the name and picture and adds the line about who is replaced.
   * False, an empty text and undefined all mean no substitute.
   */
  substitutePractitioner?: string | false;
  /** Given where the account has several people. */
  patient?: Patient | null;
  /**
   * Chooses only the icon beside the reason, so it has no visible effect when the reason has no
   * name.
   */
  isTlc?: boolean;
  consultationReason?: { name?: string } | null;
  appointmentDateTime?: AppointmentDisplay['appointmentDateTime'];
  appointmentTimeReminder: number;
  /**
   * Having a delay isn't enough for the badge: the appointment mustn't be passed, and isDelayShown
   * has to accept the delay for the status.
   */
  appointmentProDelay?: string;
  /**
   * Only 'NONE' lets the change buttons appear. Left out, it hides them too, since undefined isn't
   * 'NONE'.
   */
  status?: AppointmentDisplayStatus;
  /**
   * Sets the header tint behind the time, in place of the status background, and removes the delay
   * badge and the buttons. The reminder, its colour and the text decoration still come from the
   * hook.
   */
  isPassed?: boolean;
  /**
   * Stops a move but not a cancellation: canMove becomes false while onCancel is still passed.
   * Left out, it counts as false and moving is allowed.
   */
  isFourHoursBeforeAppointment?: boolean;
  /** Asks to cancel the appointment. Without it, nothing can be changed here. */
  renderDeletingRequest?: () => void;
  /**
   * Without it the card is shown as usual but its press is disabled.
   */
  onPress?: () => void;
}

/** One appointment in short: with whom, why, for whom and when. */
export function EntityCardMinimalAppointment(props: EntityCardMinimalAppointmentProps) {
  const { practitioner, substitutePractitioner, patient, isTlc, consultationReason } = props;
  const { appointmentDateTime, appointmentTimeReminder, appointmentProDelay, status, isPassed } = props;
  // Only the name is used; the speciality isn't shown in this short form.
  const [, name] = useEntityCardProfile(practitioner);
  // Called on each render, even for a passed appointment, and corrected in the markup afterwards.
  // The values are read by position, in the same order as in the full card's header.
  const [day, hour, reminder, background, reminderColor, decoration] = useEntityCardAppointmentHeader(
    appointmentDateTime,
    appointmentTimeReminder,
    appointmentProDelay,
    status,
  );
  // The buttons stand outside the pressable card, so using them doesn't call onPress. With status
  // 'NONE', isPassed false, a cancel handler and isFourHoursBeforeAppointment true, they are drawn
  // with canMove false. With isPassed true, none are drawn, whatever the other props.
  return (
    <View>
      <TouchableOpacity
        testID="EntityCardMinimalAppointment/Open"
        accessibilityHint="Ouvre la fiche du praticien"
        onPress={props.onPress}
        disabled={!props.onPress}
        style={styles.card}
      >
        <View style={styles.who}>
          <View style={styles.row}>
            <AppointmentPicture
              practitioner={practitioner}
              substitutePractitioner={substitutePractitioner}
              style={styles.picture}
            />
            <View style={styles.texts}>
              <Text style={styles.name}>{substitutePractitioner || name}</Text>
              {consultationReason?.name ? (
                <TextIcon
                  iconName={isTlc ? 'video-camera' : 'building'}
                  iconColor={colors.primary}
                  styleText={styles.small}
                >
                  {consultationReason.name}
                </TextIcon>
              ) : null}
              {substitutePractitioner ? (
                <Text numberOfLines={1} style={[styles.small, styles.replaced]}>
                  {`Remplaçant de ${name ?? ''}`}
                </Text>
              ) : null}
            </View>
          </View>
          {patient ? <PatientChip patient={patient} /> : null}
        </View>
        <View style={[styles.when, { backgroundColor: isPassed ? tints.header : background }]}>
          {appointmentProDelay && !isPassed && isDelayShown(appointmentProDelay, status) ? (
            <DelayBadge delay={appointmentProDelay} />
          ) : (
            <TextIcon
              iconType="Ionicons"
              iconName="time-outline"
              iconSize={15}
              iconColor={reminderColor}
              styleText={[styles.small, { color: reminderColor }]}
            >
              {reminder}
            </TextIcon>
          )}
          <Text center style={[styles.day, { textDecorationLine: decoration }]}>
            {day}
          </Text>
          <Text center style={[styles.hour, { textDecorationLine: decoration }]}>
            {hour}
          </Text>
        </View>
      </TouchableOpacity>
      {status === 'NONE' && !isPassed && props.renderDeletingRequest ? (
        <AppointmentChangeButtons
          canMove={!props.isFourHoursBeforeAppointment}
          onCancel={props.renderDeletingRequest}
        />
      ) : null}
    </View>
  );
}

/**
 * The two parts ask for 180 and 90, so they stand side by side from a card width of 270 and wrap
 * below it. Spare width is shared two to one: at 330 the extra 60 gives 40 and 20, hence 220 and
 * 110. The minimum width of 0 on the small texts is part of this, as it lets them shrink below
 * their longest word.
 */
const styles = StyleSheet.create({
  // With a browser's large letters the time goes below.
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...css.shadows.floattingBlockLight,
  },
  who: { flexGrow: 2, flexShrink: 1, flexBasis: 180, justifyContent: 'center', gap: 8, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  texts: { flex: 1 },
  name: { fontFamily: fonts.semiBold, fontSize: normalize(13), color: colors.txtBlack },
  // A long word breaks in a large text, in place of running under the date.
  small: { minWidth: 0, fontSize: normalize(11), color: colors.txtDarkGrey },
  replaced: { fontStyle: 'italic', color: colors.textGray },
  when: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 90,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 8,
    borderTopRightRadius: 8,
    borderBottomRightRadius: 8,
  },
  day: { fontFamily: fonts.semiBold, fontSize: normalize(12), color: colors.txtBlack },
  hour: { fontFamily: fonts.bold, fontSize: normalize(19), color: colors.txtBlack },
});
