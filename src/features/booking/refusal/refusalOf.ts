import { failureKind } from '@core/rest/failureKind';
import type { AnyRecord, Id } from '@core/types';
import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';

const ALREADY_BOOKED = [
  'ALREADY_APPOINTMENT_FOR_PRACTITIONER',
  'ALREADY_APPOINTMENTS_FOR_SPECIALITY',
  'ALREADY_APPOINTMENT_FOR_SPECIALITY',
];

export interface Refusal {
  /** What is told of it beside its title, each once. */
  codes: string[];
  /** The patient has an appointment that this one could replace. */
  alreadyBooked?: string;
  /** The slot is no longer there. */
  isGone: boolean;
  canChooseOtherPatient: boolean;
  /** The appointment that stands in the way, as far as the platform names it. */
  concerned: { id?: Id; startDate?: string; type?: string };
}

/** When the appointment begins that stands in the way. */
export const concernedTime = ({ concerned: { startDate, type } }: Refusal, card?: CardHcd) =>
  startDate ? appointmentTime(startDate, card, type === DataModelConstants.TELECONSULTATION) : undefined;

/** Reads a refused booking, from the slice's error or from the request's own failure, which holds the body apart. */
export function refusalOf(error: AnyRecord | null | undefined): Refusal {
  const { code, subCodes = [], data } = error ?? {};
  const errorCode = error?.errorCode ?? data?.errorCode;
  const collected: string[] = [...subCodes, errorCode, code].filter(Boolean);
  const isGone = code === 'ENTITY_NOT_FOUND';
  const untold = ['BAD_REQUEST', isGone && code];
  return {
    codes: [...new Set(collected)].filter((one) => !untold.includes(one)),
    alreadyBooked: collected.find((one) => ALREADY_BOOKED.includes(one)),
    isGone,
    canChooseOtherPatient:
      !['ENTITY_NOT_FOUND', 'BAD_REQUEST'].includes(code) && subCodes[0] !== 'PATIENT_IS_BLACKLISTED',
    concerned: data?.appointment ?? data?.data?.appointment ?? {},
  };
}

/**
 * Whether the booking may stand all the same: its answer was lost, or the slot or the practitioner is taken, perhaps
 * by an earlier try of the same patient.
 */
export function mayBeBooked(error: AnyRecord | null | undefined): boolean {
  const { isGone, alreadyBooked } = refusalOf(error);
  return isGone || alreadyBooked !== undefined || failureKind(error) !== 'refused';
}
