import { useStore } from 'react-redux';
import { entriesOf } from '@core/utils/records';
import type { Appointments } from '@/models/Appointments';
import { TlcStepId } from '@/models/constants/appConstants';
import { videoSessionShouldBypassPayment } from '@/models/operations/startTeleconsultation';
import { navigation } from '@/navigation/navigation';
import { TO_TLC_TUNNEL } from '@/navigation/routes';
import { setFindTlcSetting, setPractitionerForTlc } from '@/store/slices/globalActions';
import type { RootState } from '@/store/types';

/** [opens the checklist of a booked teleconsultation, with all that the appointment already says] */
export function useFillTunnelTlcWithAppointment() {
  const { getState, dispatch } = useStore<RootState>();

  const fill = (appointment: Appointments, callback?: () => void): void => {
    const user = getState().users.item;
    if (!user?.isLoggedIn?.()) return;
    const { cardHcd, profileId } = appointment;
    // First, as the answers are for this practitioner.
    dispatch(setPractitionerForTlc(cardHcd));
    const answers = {
      [TlcStepId.CARD]: videoSessionShouldBypassPayment(cardHcd.settings.maxTeleconsultationPrice),
      [TlcStepId.INSTRUCTION]: { conditionsTLC: true, conditionsOfUse: true },
      [TlcStepId.PATIENT_CHOICE]: user.getUserProfileById(profileId) || false,
      [TlcStepId.CONSULTATION_REASON]: { id: -1, value: appointment.getConsultationReason() },
    };
    for (const [step, answer] of entriesOf(answers)) dispatch(setFindTlcSetting(step, answer));
    const navigateToTab = () => navigation.navigate(TO_TLC_TUNNEL, { appointment });
    cardHcd.professional.handleJoinTlc({ navigateToTab }, { cardHcd, callback });
  };
  return [fill] as const;
}
