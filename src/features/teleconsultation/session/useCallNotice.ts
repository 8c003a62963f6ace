import { useEffect } from 'react';
import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import { navigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { messageToast } from '@/services/messages';
import { t } from '@/services/translation';
import { isAtSession, isViewingTlc } from './sessionScreen';
import { waitingStatus } from './waitingStatuses';

const { CANCELLED, EXPIRED, FINISHED, PATIENT_EXPIRED, REFUSED, STARTED } = AppConstants.TLC_STATUS;

/** What others than the patient make of a session, or the time. */
function newsOf(session: VideoSession): string | undefined {
  switch (session.getStatus()) {
    case STARTED:
      return t('tlc_started');
    case FINISHED:
      return t('TLC_FINISHED_PAT');
    case PATIENT_EXPIRED:
      return t('TLC_EXPIRED_WITHOUT_APPOINTMENT_PAT');
    case CANCELLED:
    case EXPIRED:
    case REFUSED:
      return t(waitingStatus(session).text);
    default:
      return undefined;
  }
}

/**
 * Patients may look at other screens while they wait: the start of the call, or its end, brings them back, or is told
 * above a form.
 */
export function useCallNotice(session: VideoSession | null): void {
  const news = session ? newsOf(session) : undefined;
  const isGood = session?.isVideoSessionOn() || session?.isVideoSessionFinished();
  useEffect(() => {
    if (!news || isViewingTlc()) return;
    if (isAtSession()) messageToast(news, undefined, isGood ? undefined : 'error');
    else navigation.navigate(TLC_START);
  }, [news, isGood]);
}
