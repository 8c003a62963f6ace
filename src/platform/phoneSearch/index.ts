import { requireOptionalNativeModule } from 'expo';
import type { PhoneSearch, PhoneSearchEntry } from './types';

/** Our own, in modules/phone-search. Android has none. */
const search = requireOptionalNativeModule<{
  replaceAll(entries: PhoneSearchEntry[]): Promise<void>;
  takePressed(): Promise<string | null>;
  addListener(event: 'onPress', callback: () => void): { remove(): void };
}>('PhoneSearch');

let last: Promise<unknown> = Promise.resolve();

export const phoneSearch: PhoneSearch = {
  replaceAll(entries) {
    // One after the other: what a login adds late would outlive the logout.
    const turn = last.then(() => search?.replaceAll(entries));
    last = turn.catch(() => {});
    return turn;
  },
  onPress(callback) {
    if (!search) return () => {};
    const take = () =>
      void search.takePressed().then(
        (id) => {
          if (id) callback(id);
        },
        () => {},
      );
    take();
    const subscription = search.addListener('onPress', take);
    return () => subscription.remove();
  },
};
