import { modelOf } from './BaseModel';
import { DataModelConstants } from './constants/dataModelConstants';

const { PHYSICAL_OR_TELECONSULTATION, TELECONSULTATION } = DataModelConstants;

export interface ConsultationReasonRecord {
  id?: string;
  name?: string;
  groupName?: string;
  color?: string;
  position?: number;
  /** "PHYSICAL", "TELECONSULTATION" or "PHYSICAL_OR_TELECONSULTATION" */
  consultationType?: string;
  /** "FIRST" or "SECOND", for vaccinations in two steps. */
  injectionType?: string;
  isVisibleOnline?: boolean;
  isVisibleForProOnly?: boolean;
  /** "CENTER" when only known patients may book it. */
  patientLimitation?: string;
  allowAvailabilitiesXHoursBefore?: number;
  minimumAge?: number;
  maximumAge?: number;
}

export class ConsultationReason extends modelOf<ConsultationReasonRecord>() {
  isTlc(): boolean {
    return (
      this.consultationType === PHYSICAL_OR_TELECONSULTATION || this.consultationType === TELECONSULTATION
    );
  }
}
