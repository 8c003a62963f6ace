import { TabActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { APPOINTMENT_TUNNEL } from '@/navigation/routes';
import { NavigationRef } from '@/services/handles';

interface OpenRoute {
  name: string;
  state?: NavigationState | PartialState<NavigationState>;
}

const holdsBooking = ({ name, state }: OpenRoute): boolean =>
  name === APPOINTMENT_TUNNEL || (state?.routes as OpenRoute[] | undefined)?.some(holdsBooking) === true;

/** Brings the tab to the front in which a booking waits; its screens stay as they were left. */
export function returnToBooking(): void {
  const main = NavigationRef.current?.getRootState()?.routes.find(holdsBooking);
  const tab = (main?.state?.routes as OpenRoute[] | undefined)?.find(holdsBooking);
  // By tab and not by screen name: a stack that has a screen of this name would go back to it.
  if (tab) NavigationRef.current?.dispatch(TabActions.jumpTo(tab.name));
}
