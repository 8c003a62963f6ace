import { ReduxStore } from '@/services/handles';
import { navigation } from './navigation';
import { HOME } from './routes';

/** In milliseconds: the first answers tell by then whether a saved login still holds. */
const PROOF_TIME = 10_000;
/** The login itself goes home first. */
const AFTER_LOGIN = 500;

let stopWaiting = () => {};

/** Opens what only a signed-in patient can see; once more after the next login, if that was missing or had expired. */
export function openForPatient(open: () => void): void {
  stopWaiting();
  open();
  const store = ReduxStore.current;
  const isSignedIn = () => Boolean(store?.getState().users.item?.isLoggedIn?.());
  let wasSignedIn = isSignedIn();

  const openAgain = () => {
    // Who has signed in for a booking goes on with it.
    if (navigation.getRouteName() === HOME) open();
  };
  const unsubscribe = store?.subscribe(() => {
    const isLogin = !wasSignedIn && isSignedIn();
    wasSignedIn = isSignedIn();
    if (!isLogin) return;
    stopWaiting();
    setTimeout(openAgain, AFTER_LOGIN);
  });
  const proof = setTimeout(() => wasSignedIn && stopWaiting(), PROOF_TIME);
  stopWaiting = () => {
    clearTimeout(proof);
    unsubscribe?.();
  };
}
