import { TabActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { APPOINTMENT_TUNNEL, TLC_TUNNEL } from '@/navigation/routes';
import { NavigationRef } from '@/services/handles';

interface OpenRoute {
  name: string;
  state?: NavigationState | PartialState<NavigationState>;
}

/** Of an appointment, and of a teleconsultation now. */
const bookings: string[] = [APPOINTMENT_TUNNEL, TLC_TUNNEL];

const holdsBooking = ({ name, state }: OpenRoute): boolean =>
  bookings.includes(name) || (state?.routes as OpenRoute[] | undefined)?.some(holdsBooking) === true;

/**
 * Brings the tab to the front in which a booking is open, and says whether there is one. Nobody books without an
 * account, so it waited for the one that has just come, whichever way led there.
 */
export function returnToBooking(): boolean {
  const main = NavigationRef.current?.getRootState()?.routes.find(holdsBooking);
  const tab = (main?.state?.routes as OpenRoute[] | undefined)?.find(holdsBooking);
  // By tab and not by screen name: a stack that has a screen of this name would go back to it.
  if (tab) NavigationRef.current?.dispatch(TabActions.jumpTo(tab.name));
  return Boolean(tab);
}
