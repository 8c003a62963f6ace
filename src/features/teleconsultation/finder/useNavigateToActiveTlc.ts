import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import type { navigation as appNavigation } from '@/navigation/navigation';
import { TLC_START } from '@/navigation/routes';
import { isAtSession } from '../session/sessionScreen';
import { useTlcShared } from './useTlcShared';

const OPENING_DELAY = 400;

/**
 * Takes the patient to a teleconsultation that is still on: nobody shall pay for a second one meanwhile. A new
 * `timestamp` does so again, and so does each return to the screen.
 */
export function useNavigateToActiveTlc(
  { navigate }: Pick<typeof appNavigation, 'navigate'>,
  { timestamp }: { timestamp?: number } = {},
): void {
  const [, , count] = useTlcShared();
  const isFocused = useIsFocused();
  useEffect(() => {
    // Who is elsewhere, maybe with another device in the call, is not taken away from there.
    if (!count || !isFocused || isAtSession()) return;
    setTimeout(() => isAtSession() || navigate(TLC_START), OPENING_DELAY);
    // oxlint-disable-next-line react/exhaustive-effect-dependencies -- a new timestamp asks for it again
  }, [count, timestamp, isFocused, navigate]);
}
