import type { ConsultationReasonRecord } from '@/models/ConsultationReason';
import { AppConstants } from '@/models/constants/appConstants';
import { DataModelConstants } from '@/models/constants/dataModelConstants';
import { convertHoursToHoursOrWeek } from '@/services/dates';
import { t } from '@/services/translation';

const { PHYSICAL, TELECONSULTATION, PHYSICAL_OR_TELECONSULTATION } = DataModelConstants;

export interface ReasonGroup {
  title: string;
  reasons: ConsultationReasonRecord[];
}

const isOffered = ({ isVisibleOnline, isVisibleForProOnly }: ConsultationReasonRecord) =>
  isVisibleOnline === true && isVisibleForProOnly !== true;

/** The reasons that patients may choose, in the practice's order and groups. */
export function groupReasons(reasons: readonly ConsultationReasonRecord[]): ReasonGroup[] {
  const groups = new Map<string, ConsultationReasonRecord[]>();
  const offered = reasons.filter(isOffered).toSorted((a, b) => (a.position ?? 0) - (b.position ?? 0));
  for (const reason of offered) {
    const title = reason.groupName || t('otherConsultationReasons');
    groups.set(title, [...(groups.get(title) ?? []), reason]);
  }
  return Array.from(groups, ([title, members]) => ({ title, reasons: members }));
}

export const isForKnownPatients = ({ patientLimitation }: ConsultationReasonRecord): boolean =>
  patientLimitation === AppConstants.PATIENT_LIMITATION.CENTER;

/** The ways in which a reason is taken. A reason with two of them leaves the choice to the patient. */
export function waysOf({ consultationType }: ConsultationReasonRecord): string[] {
  if (consultationType === PHYSICAL_OR_TELECONSULTATION) return [PHYSICAL, TELECONSULTATION];
  return consultationType === PHYSICAL || consultationType === TELECONSULTATION ? [consultationType] : [];
}

/** Any practice takes bookings until a few hours before; only a longer time is worth a word. */
const USUAL_HOURS = 4;

export function hourNotice({ allowAvailabilitiesXHoursBefore: hours = 0 }: ConsultationReasonRecord) {
  if (hours <= USUAL_HOURS) return undefined;
  return t('REASON_NOT_AVAIL_BEFORE_HOUR', { x: convertHoursToHoursOrWeek(hours) });
}
