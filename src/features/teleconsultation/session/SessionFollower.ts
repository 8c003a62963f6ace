import { useAppSelector } from '@/hooks/store';
import { selectVideoSession } from './selectVideoSession';
import { useCallNotice } from './useCallNotice';
import { useSessionRoom } from './useSessionRoom';

/**
 * Follows the teleconsultation and tells its news on every screen: after a restart the patient may have put off coming
 * back into it. Draws nothing.
 */
export function SessionFollower() {
  const held = useAppSelector(selectVideoSession);
  const session = held?.id ? held : null;
  useSessionRoom(session);
  useCallNotice(session);
  return null;
}
