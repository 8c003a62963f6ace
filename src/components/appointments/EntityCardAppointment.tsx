/*
 * Draws the full card of one appointment: a header and content that open its details, and a footer
 * of actions. useEntityCardAppointment turns the appointment into a tuple of display values, which
 * are shared out among the three parts. footerBars makes the footer's bars from some of the same
 * values, so the footer and the header agree on the status.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { useAppDispatch } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { navigation } from '@/navigation/navigation';
import { patActions } from '@/store/resourceActions';
import { colors } from '@/theme/colors';
import { EntityCardAppointmentContent } from './EntityCardAppointmentContent';
import { EntityCardAppointmentFooter } from './EntityCardAppointmentFooter';
import { EntityCardAppointmentHeader } from './EntityCardAppointmentHeader';
import { footerBars } from './footer';
import { useEntityCardAppointment } from './useEntityCardAppointment';

/** One appointment in a list. A press opens its details; below it stands what can be done at once. */
export const EntityCardAppointment = memo(function EntityCardAppointment({
  appointment,
}: {
  /**
   * memo compares this by reference, so a change made inside the same object doesn't redraw the
   * card when its parent renders.
   */
  appointment: Appointments;
}) {
  const dispatch = useAppDispatch();
  // Read by position. The three gaps skip values this card doesn't use and have to stay, or
  // substitutePractitioner would no longer fall on the eighth entry.
  const [
    appointmentDateTime,
    appointmentTimeReminder,
    appointmentProDelay,
    status,
    ,
    ,
    ,
    substitutePractitioner,
    patient,
    city,
    isTlc,
    isImmediate,
    isNear,
  ] = useEntityCardAppointment(appointment);

  // The route gets no params, so the appointment goes into the store first and is there by the
  // time the modal is asked for.
  const open = () => {
    dispatch(patActions.appointmentsActions.setItem(appointment));
    navigation.navigate('AppointmentDetailsModal');
  };
  // The footer stands beside the pressable area and not inside it, so pressing a bar doesn't open
  // the details as well.
  return (
    <View style={styles.card}>
      <TouchableOpacity testID={`EntityCardAppointment/${appointment.id}`} activeOpacity={0.6} onPress={open}>
        <EntityCardAppointmentHeader
          appointmentDateTime={appointmentDateTime}
          appointmentTimeReminder={appointmentTimeReminder}
          appointmentProDelay={appointmentProDelay}
          status={status}
        />
        {appointment.unconfirmed ? (
          <Typography fontSize={13} color={colors.secondary} style={styles.unconfirmed}>
            Changement en cours de vérification
          </Typography>
        ) : null}
        <EntityCardAppointmentContent
          practitioner={appointment.cardHcd}
          substitutePractitioner={substitutePractitioner}
          patient={patient}
          city={city}
          isTlc={isTlc}
        />
      </TouchableOpacity>
      <EntityCardAppointmentFooter
        appointment={appointment}
        bars={footerBars({ status, isTlc, isImmediate, isNear, appointmentTimeReminder })}
      />
    </View>
  );
});

/**
 * The card fills its list up to a width of 600, then stays centred. The shadow keys after the
 * spread override those of colors.shadow, so their order matters.
 */
const styles = StyleSheet.create({
  unconfirmed: { paddingTop: 12, paddingHorizontal: 12 },
  card: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 600,
    borderRadius: 8,
    backgroundColor: colors.trueWhite,
    ...colors.shadow,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.2,
    elevation: 3,
  },
});
