import { NavigationRef } from '@/services/handles';
import { TLC_START } from '@/navigation/routes';

interface Holder {
  name: string;
  state?: { index?: number; routes: readonly Holder[] };
}

const focused = (holder?: Holder) => holder?.state?.routes[holder.state.index ?? 0];

/** The session screen is in front, or will be once the form that lies above the tabs closes. */
export function isAtSession(): boolean {
  const tabs: Holder | undefined = NavigationRef.current?.getRootState()?.routes[0];
  return focused(focused(tabs))?.name === TLC_START;
}
