import { getRouteName } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { NavigationRef } from '@/services/handles';

/** The session screen is in front. */
export const isViewingTlc = (): boolean => getRouteName() === TLC_START;

interface Holder {
  name: string;
  state?: { index?: number; routes: readonly Holder[] };
}

const focused = (holder?: Holder) => holder?.state?.routes[holder.state.index ?? 0];

/** Also while a form lies above the tabs: the session screen is in front once that closes. */
export function isAtSession(): boolean {
  const tabs: Holder | undefined = NavigationRef.current?.getRootState()?.routes[0];
  return focused(focused(tabs))?.name === TLC_START;
}

const holdsSession = ({ name, state }: Holder): boolean =>
  name === TLC_START || Boolean(state?.routes.some(holdsSession));

/** The patient has come into the session on this device, whatever is in front now. */
export const hasEnteredSession = (): boolean =>
  Boolean(NavigationRef.current?.getRootState()?.routes.some(holdsSession));
