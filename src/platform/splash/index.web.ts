import type { LaunchScreen } from './types';

/** A browser has no launch screen: the page itself is the first thing shown. */
export const launchScreen: LaunchScreen = { keep: () => undefined, hide: () => undefined };
