import { EXPIRED_JWT } from '@core/actions/actionTypes';
import { asyncActions } from '@core/serial/asyncActions';
import { serialActions } from '@core/serial/serialActions';
import type { AnyRecord, RequestFailure } from '@core/types';
import { secureStorage } from '@/platform/storage';
import { emptyFileCache } from '@/services/fileCache';
import { ReduxStore } from '@/services/handles';
import { patActions, sharedActions } from '@/store/resourceActions';

// The account and the operations on the session both start these requests, and hand in how an account is stored.
type StoreAccount = (record: AnyRecord) => void;

const storedAccount = () => ReduxStore.current?.getState().users.item;

/** Returns the store to nobody's. */
export const logout = () => ({ type: 'LOGOUT_APP', payload: { loggedIn: false } });

/** With the session go the documents that were opened, which lie on the device in the clear, and its credentials. */
export function forgetSession(): void {
  const leftovers = [
    emptyFileCache(),
    secureStorage.removeItem('tokenPat'),
    secureStorage.removeItem('refreshPat'),
  ];
  void Promise.allSettled(leftovers);
}

/** Reads the account again. An answer that comes after a logout, or for another account, changes nothing. */
export function refreshAccount(storeAccount: StoreAccount): void {
  const store = ReduxStore.current;
  const asked = storedAccount();
  if (!store || !asked?.token) return;

  const succeed = (answer: AnyRecord) => {
    const account = storedAccount();
    if (!account?.token || account.id !== asked.id) return;
    // The answer's token is no login token.
    storeAccount({ ...account, ...answer, token: account.token });
  };
  const fail = ({ code, status }: RequestFailure) => {
    const isOver = code === EXPIRED_JWT || status === 403;
    if (!isOver || storedAccount()?.token !== asked.token) return;
    forgetSession();
    store.dispatch(logout());
  };
  void asyncActions(store.dispatch, sharedActions.usersMeActions.getList()).then(succeed, fail);
}

export function saveDefaultCard(cardId: string, storeAccount: StoreAccount): void {
  const steps = [
    () => patActions.paymentsDefaultCard.updateOne({ id: cardId }),
    () => refreshAccount(storeAccount),
  ];
  ReduxStore.current?.dispatch(serialActions.serial(steps, false));
}
