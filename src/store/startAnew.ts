import { liveSessions } from '@/models/operations/videoSessions';
import { ReduxStore } from '@/services/handles';

/** Loads a browser's page anew. Not over a call: the patient may be talking to a practitioner. */
export function startAnewAfterCall(): void {
  const store = ReduxStore.current;
  const isCalling = () => store !== null && liveSessions(store.getState().videoSessions).length > 0;
  if (!isCalling()) {
    window.location.reload();
    return;
  }
  const stop = store?.subscribe(() => {
    if (isCalling()) return;
    stop?.();
    window.location.reload();
  });
}
