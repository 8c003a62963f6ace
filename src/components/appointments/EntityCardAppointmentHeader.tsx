/*
 * Draws the top band of an appointment card, with the date and hour on one side and, on the other,
 * either a delay badge or the reminder. useEntityCardAppointmentHeader works out the texts,
 * colours and text decoration from the four props. A delay takes the reminder's place when
 * isDelayShown accepts it for the status.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { DelayBadge } from './DelayBadge';
import { isDelayShown, type AppointmentDisplay } from './display';
import { useEntityCardAppointmentHeader } from './useEntityCardAppointment';

/**
 * Picked from AppointmentDisplay, so the types follow that one when it changes.
 */
export type EntityCardAppointmentHeaderProps = Pick<
  AppointmentDisplay,
  'appointmentDateTime' | 'appointmentTimeReminder' | 'appointmentProDelay' | 'status'
>;

/** When it is, and how soon. */
export function EntityCardAppointmentHeader({
  appointmentDateTime,
  appointmentTimeReminder,
  appointmentProDelay,
  status,
}: EntityCardAppointmentHeaderProps) {
  // Read by position, so the order has to match the hook's. The colour is for the reminder and its
  // clock; the date stays black.
  const [date, hour, reminder, backgroundColor, color, textDecorationLine] = useEntityCardAppointmentHeader(
    appointmentDateTime,
    appointmentTimeReminder,
    appointmentProDelay,
    status,
  );
  // Empty parts are dropped before the join: '12 mai' and '10:30' give '12 mai à 10:30', while '12
  // mai' alone has no trailing 'à'. An empty or missing delay is ruled out before isDelayShown is
  // asked.
  return (
    <View style={[styles.row, { backgroundColor }]}>
      <View style={styles.part}>
        <Icon type="FontAwesome" name="calendar-check-o" size={18} color={colors.iconBlack} />
        <Typography
          fontSize={14}
          fontFamily={fonts.semiBold}
          color={colors.black}
          style={[styles.text, { textDecorationLine }]}
        >
          {[date, hour].filter(Boolean).join(' à ')}
        </Typography>
      </View>
      {appointmentProDelay && isDelayShown(appointmentProDelay, status) ? (
        <DelayBadge delay={appointmentProDelay} />
      ) : (
        <View style={styles.part}>
          <Icon type="FontAwesome" name="clock-o" size={16} color={color} />
          <Typography fontSize={13} fontFamily={fonts.semiBold} color={color} style={styles.text}>
            {reminder}
          </Typography>
        </View>
      )}
    </View>
  );
}

/**
 * The reminder goes under the date when both don't fit on one line, so the band has a minimum
 * height and not a fixed one.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
    minHeight: 40,
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  part: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  text: { flexShrink: 1 },
});
