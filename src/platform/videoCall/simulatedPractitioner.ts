import type { createCallState } from './callState';

type Told = ReturnType<typeof createCallState>['handlers'];

const ANSWER_DELAY = 1000;

/** What the practitioner can be made to do, by a window's event "practitioner": leave, come back, or send a signal. */
type Deed = 'leave' | 'come' | { name: string; value: boolean };

/** Stands in for the other side of a browser's call. Gives what ends it. */
export function simulatePractitioner(tell: Told): () => void {
  let isVisible = false;
  let answer: ReturnType<typeof setTimeout> | undefined;

  const hide = () => {
    clearTimeout(answer);
    if (isVisible) tell.streamDestroyed();
    isVisible = false;
  };
  const show = () => {
    clearTimeout(answer);
    answer = setTimeout(() => {
      isVisible = true;
      tell.streamCreated();
    }, ANSWER_DELAY);
  };
  const lose = () => {
    tell.sessionReconnecting();
    hide();
  };
  const find = () => {
    tell.sessionReconnected();
    show();
  };
  const act = (event: Event) => {
    const { detail: deed } = event as CustomEvent<Deed>;
    if (deed === 'leave') hide();
    else if (deed === 'come') show();
    else tell.signal({ data: JSON.stringify({ ...deed, pro: true }) });
  };

  if (navigator.onLine) {
    tell.sessionConnected();
    show();
  }
  window.addEventListener('offline', lose);
  window.addEventListener('online', find);
  window.addEventListener('practitioner', act);
  return () => {
    clearTimeout(answer);
    window.removeEventListener('offline', lose);
    window.removeEventListener('online', find);
    window.removeEventListener('practitioner', act);
  };
}
