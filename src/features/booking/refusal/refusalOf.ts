import type { AnyRecord, Id } from '@core/types';
import { appointmentTime } from '@/models/appointmentTime';
import type { CardHcd } from '@/models/CardHcd';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { t } from '@/services/translation';

const ALREADY_BOOKED = [
  'ALREADY_APPOINTMENT_FOR_PRACTITIONER',
  'ALREADY_APPOINTMENTS_FOR_SPECIALITY',
  'ALREADY_APPOINTMENT_FOR_SPECIALITY',
];

/** No other hour would help. */
const ABOUT_PATIENT = [
  'CONSULTATION_REASON_KNOWN_PATIENT_CENTER_LIMITED',
  'CONSULTATION_REASON_PRDV_PATIENT_BANNED',
  'PATIENT_IS_BLACKLISTED',
];

/** Codes whose own text is for another place, or that say nothing to a patient. */
const TEXTS: Record<string, string> = {
  APPOINTMENT_CANCEL_NOT_ALLOWED: t('APPOINTMENT_CANCEL_NOT_ALLOWED_SIMPLE'),
  ENTITY_NOT_FOUND: t('APPOINTMENT_ENTITY_NOT_FOUND'),
  BAD_REQUEST: '',
};

function textOf(code: string): string {
  const text = TEXTS[code] ?? t(code);
  return text === code ? '' : text;
}

export interface Refusal {
  /** What the platform says of it, each once, as far as there are words for it. */
  reasons: string[];
  /** The patient has an appointment that this one could replace. */
  alreadyBooked?: string;
  /** The slot is no longer there. */
  isGone: boolean;
  canChooseOtherHour: boolean;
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
  const isGone = collected.includes('ENTITY_NOT_FOUND');
  return {
    reasons: [...new Set(collected.map(textOf))].filter(Boolean),
    alreadyBooked: collected.find((one) => ALREADY_BOOKED.includes(one)),
    isGone,
    canChooseOtherHour: !collected.some((one) => ABOUT_PATIENT.includes(one)),
    canChooseOtherPatient: !isGone && code !== 'BAD_REQUEST' && subCodes[0] !== 'PATIENT_IS_BLACKLISTED',
    concerned: data?.appointment ?? data?.data?.appointment ?? {},
  };
}
