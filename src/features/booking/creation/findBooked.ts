import type { Dispatch } from 'redux';
import { failureKind } from '@core/rest/failureKind';
import type { AnyRecord } from '@core/types';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { readList } from '@/services/readList';
import { patActions } from '@/store/resourceActions';
import type { AppointmentCreateBody } from './appointmentBody';

/** A network that comes back answers within this time; a patient waits no longer for bad news. */
const LOOK_TIME = 5000;

const isTime = (date: unknown, other: unknown) =>
  new Date(date as string).getTime() === new Date(other as string).getTime();

/** An appointment that the practitioner has called off stays on the patient's list. */
export const isStanding = ({ appointmentStatus }: AnyRecord) =>
  appointmentStatus !== DataModelConstants.CANCELLED;

/** The appointment that a booking has made, if any. */
export const bookedBy = (body: AppointmentCreateBody, appointments: readonly AnyRecord[]) =>
  appointments
    .filter(isStanding)
    .find(
      ({ startDate, profileId, practitionerId, cardHcd }) =>
        isTime(startDate, body.startDate) &&
        (profileId ?? body.profileId) === body.profileId &&
        (practitionerId ?? cardHcd?.professional?.practitionerId ?? body.practitionerId) ===
          body.practitionerId,
    );

/**
 * The patient's appointments as the platform holds them, from the first of the bookings on.
 * Rejects when it can't be told; a refusal to list them tells that there are none of this patient.
 */
export async function readAppointmentsOf(
  dispatch: Dispatch,
  bodies: readonly AppointmentCreateBody[],
): Promise<AnyRecord[]> {
  const [from] = bodies.map(({ startDate }) => startDate).toSorted();
  const query = {
    aggregateWith: 'cardHcd',
    profileId: bodies[0]?.profileId,
    isActive: true,
    status: ['ACTIVE'],
    from,
  };
  const timeIsUp = new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error('The appointments did not come in time')), LOOK_TIME);
  });
  try {
    const list = patActions.appointmentsActions.getList(query);
    return await Promise.race([readList(dispatch, list), timeIsUp]);
  } catch (failure) {
    if (failureKind(failure as AnyRecord) === 'refused') return [];
    throw failure;
  }
}
