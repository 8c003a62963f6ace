import { Linking, Platform } from 'react-native';
import type { AnyRecord, CrudAction, RequestFailure } from '@core/types';
import { getEnv } from '@/config/getEnv';
import type { User } from '@/models/User';
import type { VideoSession } from '@/models/VideoSession';
import { getApplicationTypeForBackend } from '@/services/device';
import { errorCatalog, type ErrorCatalogEntry } from '@/services/errorCatalog';
import { isUnanswered } from '@/services/failures';
import { messageError, onError } from '@/services/messages';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';

export interface TlcProblems {
  qualityVideoOrSoundProblem: boolean;
  documentProblem: boolean;
  other: boolean;
}

/** What a patient didn't like about a teleconsultation, and which one it was. */
export function tlcReport(problems: TlcProblems, comment: string, session?: VideoSession | null): AnyRecord {
  return {
    ...problems,
    applicationType: 'APP_PUBLIC',
    appointmentId: session?.appointmentId,
    centerId: session?.centerId,
    dateTime: session?.startDate,
    patientFirstName: session?.patient?.firstName,
    patientId: session?.patient?.id,
    patientLastName: session?.patient?.lastName,
    practitionerId: session?.cardHcd?.professional?.practitionerId,
    tokboxSessionId: session?.tokboxInformation?.session,
    negativeFeed: true,
    positiveFeed: false,
    comment,
  };
}

/** `onEnd` learns whether the platform took it; a failure is told to the patient here. */
type OnEnd = (isSent: boolean) => void;

/** Nothing tells afterwards which opinions the platform has received. */
function tellFailure(failure: RequestFailure, entry: ErrorCatalogEntry): void {
  if (isUnanswered(failure)) messageError(t('MESSAGE_MAY_HAVE_ARRIVED'));
  else onError(failure, entry);
}

export const apiPatFeedback = (report: AnyRecord, onEnd: OnEnd): CrudAction => ({
  ...patActions.tlcFeedbackActions.create(report),
  onSuccess: () => onEnd(true),
  onError: (failure) => {
    onEnd(false);
    tellFailure(failure, errorCatalog.PRO_TLC.FEEDBACK_POST_FAIL);
  },
});

export function apiGeneralFeedback(message: string, user: User | null | undefined, onEnd: OnEnd): CrudAction {
  const report = {
    message,
    userId: user?.id,
    email: user?.username,
    applicationType: getApplicationTypeForBackend(),
  };
  return {
    ...patActions.generalFeedbackActions.upload({ report: JSON.stringify(report) }),
    onSuccess: () => onEnd(true),
    onError: (failure) => {
      onEnd(false);
      tellFailure(failure, errorCatalog.REPORT.FEEDBACK_APPOINTMENT_ERROR);
    },
  };
}

/** A browser's app is in no store. */
export const hasStore = Platform.OS !== 'web';

export function openReviewInStore(): void {
  const links = getEnv('STORE_LINKS').pat;
  Linking.openURL(Platform.OS === 'ios' ? links.ios : links.android).catch(() => {});
}
