import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { APPOINTMENT_TUNNEL } from '@/navigation/routes';
import { hcdActions } from '@/store/resourceActions';
import { resetTunnel, setTunnelItem } from '@/store/slices/tunnelActions';

/** The booking reads its start from the store as soon as it shows. */
const BOOKING_DELAY = 250;

/** Books again with the same practitioner or centre. */
export function useRetakeAppointment() {
  const dispatch = useAppDispatch();
  const handleTakeAgain = (card: CardHcd) => {
    dispatch(resetTunnel());
    dispatch(hcdActions.getActions().setItem(card));
    dispatch(setTunnelItem(card));
    setTimeout(() => navigation.navigate(APPOINTMENT_TUNNEL, { forcePop: true }), BOOKING_DELAY);
  };
  return { handleTakeAgain };
}
