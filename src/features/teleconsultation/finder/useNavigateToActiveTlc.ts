import { useEffect } from 'react';
import type { navigation as appNavigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { isAtSession } from './isAtSession';
import { useTlcShared } from './useTlcShared';

const OPENING_DELAY = 400;

/** Takes the patient to a teleconsultation that is still on; a new `timestamp` does so again. */
export function useNavigateToActiveTlc(
  navigation: Pick<typeof appNavigation, 'navigate'>,
  { timestamp }: { timestamp?: number } = {},
): void {
  const [, , count] = useTlcShared();
  const { navigate } = navigation;
  useEffect(() => {
    const open = () => isAtSession() || navigate(TLC_START);
    if (count) setTimeout(open, OPENING_DELAY);
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a new timestamp asks for it again
  }, [navigate, count, timestamp]);
}
