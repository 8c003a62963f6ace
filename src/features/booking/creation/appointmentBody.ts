import type { Id } from '@core/types';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import type { AvailabilitySlot, SubstituteRecord } from '@/models/records';
import type { TunnelState } from '@/store/slices/tunnel';

/** What the platform is asked to book. */
export interface AppointmentCreateBody {
  availabilityId?: Id;
  startDate?: string;
  endDate?: string;
  practitionerId?: Id;
  centerId?: Id;
  consultationReasonId?: Id;
  /** "PHYSICAL" or "TELECONSULTATION" */
  type?: string;
  profileId?: Id;
  /** The appointment whose place this one takes. */
  appointmentIdToDelete?: Id;
  substituteData?: SubstituteRecord;
}

export function appointmentBody(
  { item, availability, practitioner, center, consultationReason, patient }: TunnelState,
  appointmentIdToDelete?: Id | false,
): AppointmentCreateBody {
  const isCenter = item.type === DataModelConstants.CENTER;
  const { substitute } = availability;
  return {
    availabilityId: availability.id,
    startDate: availability.startDateTime,
    endDate: availability.endDateTime,
    practitionerId: isCenter
      ? (practitioner.practitionerId ?? practitioner.professional?.practitionerId)
      : item.professional?.practitionerId,
    centerId: isCenter ? center.center?.id : item.center?.id,
    consultationReasonId: availability.consultationReasonId ?? consultationReason.id,
    type: consultationReason.selectedType,
    profileId: patient.id,
    ...(appointmentIdToDelete && { appointmentIdToDelete }),
    ...(substitute?.userId && { substituteData: { ...substitute } }),
  };
}

/** A further appointment of a series, like the first one but for its slot, and for whoever that names. */
export function bodyOfSeriesSlot(tunnel: TunnelState, slot: AvailabilitySlot): AppointmentCreateBody {
  const body = appointmentBody({ ...tunnel, availability: slot as TunnelState['availability'] });
  return slot.practitionerId ? { ...body, practitionerId: slot.practitionerId } : body;
}
