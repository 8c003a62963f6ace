import type { SystemCall } from './types';

/** A browser keeps no list of calls. */
export const systemCall: SystemCall = {
  start() {},
  markActive() {},
  mute() {},
  end() {},
  listen: () => () => {},
};
