import type { VideoCallEventHandlers } from './types';

/** What is known of one call by its events, which reach the screen's newest handlers, and none after its end. */
export function createCallState(first: VideoCallEventHandlers) {
  let told = first;
  let isOver = false;
  let isConnected = false;
  let hasStream = false;

  const pass = (event: Exclude<keyof VideoCallEventHandlers, 'signal'>, learn?: () => void) => () => {
    if (isOver) return;
    learn?.();
    told[event]?.();
  };
  const connection = (isNow: boolean) => () => {
    isConnected = isNow;
  };
  const stream = (isNow: boolean) => () => {
    hasStream = isNow;
  };

  const handlers = {
    sessionConnected: pass('sessionConnected', connection(true)),
    sessionReconnected: pass('sessionReconnected', connection(true)),
    sessionReconnecting: pass('sessionReconnecting', connection(false)),
    sessionDisconnected: pass('sessionDisconnected', connection(false)),
    streamCreated: pass('streamCreated', stream(true)),
    streamDestroyed: pass('streamDestroyed', stream(false)),
    error: pass('error'),
    otrnError: pass('otrnError'),
    signal: (event: { data?: string }) => {
      if (!isOver) told.signal?.(event);
    },
  };

  return {
    handlers,
    isConnected: () => isConnected,
    lose: connection(false),
    follow(next: VideoCallEventHandlers) {
      told = next;
    },
    begin() {
      isOver = false;
    },
    end() {
      // Nobody else says that the other side can no longer be seen.
      if (hasStream) handlers.streamDestroyed();
      isConnected = false;
      isOver = true;
    },
  };
}
