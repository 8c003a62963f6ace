import { AppConstants } from '@/models/constants/appConstants';
import type { VideoSession } from '@/models/VideoSession';
import type { TextKey } from '@/services/translation';

const { CANCELLED, EXPIRED, PATIENT_CANCELLED, PENDING, REFUSED } = AppConstants.TLC_STATUS;

export interface WaitingStatus {
  /** The key of the text that says where the patient stands. */
  text: TextKey;
  ring?: 'turning' | 'still';
  /** The key of the way on's label. */
  button?: TextKey;
  /** The way on leads home; else to another practitioner. */
  isHome?: boolean;
}

/** What the waiting room says while no practitioner is there, or when none will come. */
export function waitingStatus(
  session: Pick<VideoSession, 'getStatus' | 'isTlcWithAppointment'>,
): WaitingStatus {
  const isBooked = session.isTlcWithAppointment();
  const button = isBooked ? 'TLC_BACK_TO_PRAT' : 'TLC_CHOOSE_A_PRAT';
  switch (session.getStatus()) {
    case PENDING:
      return { text: 'TLC_PENDING_PAT', ring: 'turning' };
    case CANCELLED:
      return { text: 'TLC_CANCELLED_PAT', ring: 'still', button };
    case REFUSED:
      return {
        text: isBooked ? 'TLC_REFUSED_WITH_APPOINTMENT_PAT' : 'TLC_REFUSED_WITHOUT_APPOINTMENT_PAT',
        button,
      };
    case EXPIRED:
      return { text: 'TLC_EXPIRED', ring: 'still', button };
    case PATIENT_CANCELLED:
      return { text: 'TLC_CANCELLED', button: 'TLC_BACK_HOME', isHome: true };
    default:
      return { text: 'TLC_BACK_HOME', ring: 'still', isHome: true };
  }
}
