import { ReduxStore } from '../handles';

/**
 * The platform's time, in milliseconds since 1970. A device's own clock may be wrong by hours, so whatever the
 * platform dates is compared with this. Not for reducers, which can't read the store.
 */
export const serverNow = (): number =>
  Date.now() - (ReduxStore.current?.getState().serverConfiguration?.timeOffset ?? 0);
