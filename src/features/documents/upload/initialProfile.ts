import type { AnyRecord } from '@core/types';
import { AppConstants } from '@/models/constants/appConstants';
import type { DocumentUploadParams } from '@/navigation/routeParams';

const { PAT, PRO, TLC } = AppConstants.DOCUMENT_CONTEXT;

/** Whom the document is about, when what it is sent to says so. */
export function initialProfile(params: DocumentUploadParams): AnyRecord | undefined {
  const { context, patient, appointment, videoSession } = params;
  if (context === PRO.PATIENT_DETAILS) return patient;
  const subject = context === TLC ? videoSession : context === PAT.APPOINTMENT ? appointment : undefined;
  if (!subject?.profileId) return undefined;
  const { id: patientId, firstName, lastName } = subject.patient ?? {};
  const profile = { id: subject.profileId, firstName, lastName };
  return context === TLC ? profile : { ...profile, patientId };
}
