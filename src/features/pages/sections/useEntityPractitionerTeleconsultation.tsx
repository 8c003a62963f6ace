import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { TO_TLC_TUNNEL } from '@/navigation/routes';
import { openSheet } from '@/services/messages';
import { setPractitionerForTlc } from '@/store/slices/globalActions';
import { TlcJoinBottomPanel } from './TlcJoinBottomPanel';

/** The checklist reads the practitioner from the store as soon as it shows. */
const OPENING_DELAY = 100;

/** [a substitute takes the calls, the card offers teleconsultations, one can start now, opens the waiting room] */
export function useEntityPractitionerTeleconsultation(cardHcd: CardHcd) {
  const dispatch = useAppDispatch();
  const { settings } = cardHcd;

  const openWaitingRoom = () => {
    const handleNavigateToTlcTunnel = () => {
      close();
      dispatch(setPractitionerForTlc(cardHcd));
      setTimeout(() => navigation.navigate(TO_TLC_TUNNEL), OPENING_DELAY);
    };
    const close = openSheet({
      content: <TlcJoinBottomPanel item={cardHcd} onPress={handleNavigateToTlcTunnel} />,
    });
  };
  return [
    Boolean(cardHcd.getSubstituteName()),
    Boolean(settings.isTeleconsultation || settings.firstTeleconsultationFreeTimeslot),
    settings.isPratAvailableForTlc(),
    openWaitingRoom,
  ] as const;
}
