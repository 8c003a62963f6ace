import type { Dayjs } from 'dayjs';
import { useMemo } from 'react';
import { useProfiles } from '@/hooks/useProfiles';
import type { Appointments } from '@/models/Appointments';
import { append } from '@/services/strings';
import { appointmentDisplay, appointmentHeader, type AppointmentDisplayStatus } from './display';

/**
 * [date, minutes to the start, delay, status, type, reason, card, substitute's name or false, patient, city, isTlc,
 * isImmediate, isNear, isFar]
 * They change with the record, which the home's reload replaces twice a minute, and not by themselves.
 */
export function useEntityCardAppointment(appointment?: Appointments | null) {
  const isFamily = useProfiles().length > 1;
  return useMemo(() => {
    const display = appointmentDisplay(appointment);
    return [
      display.appointmentDateTime,
      display.appointmentTimeReminder,
      display.appointmentProDelay,
      display.status,
      appointment?.type,
      appointment?.consultationReason,
      appointment?.cardHcd,
      append(appointment?.substituteData?.firstName, appointment?.substituteData?.lastName) || false,
      isFamily && appointment?.patient.getFullName() ? appointment.patient : null,
      appointment?.cardHcd.publicInformation.address?.city ?? null,
      display.isTlc,
      display.isImmediate,
      display.isNear,
      display.isFar,
    ] as const;
  }, [appointment, isFamily]);
}

/** [date, hour, reminder, background, reminder's colour, date's decoration] */
export const useEntityCardAppointmentHeader = (
  dateTime: Dayjs | undefined,
  minutesToStart: number,
  delay: string | undefined,
  status: AppointmentDisplayStatus | undefined,
) =>
  useMemo(
    () => appointmentHeader(dateTime, minutesToStart, delay, status),
    [dateTime, minutesToStart, delay, status],
  );
