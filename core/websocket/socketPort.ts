import type { io as Connect } from 'socket.io-client';
import type { AnyRecord } from '../types';

/** What the server sends: a kind of change and the record it concerns, or a ready-made store action. */
export interface WsServerMessage extends AnyRecord {
  resource?: string;
  action?: string;
  payload?: AnyRecord;
  message?: AnyRecord;
}

export type SocketEvent =
  { type: 'connect' | 'reconnecting' | 'reconnect' } | { type: 'message'; message: WsServerMessage };

type Listener = (event: SocketEvent) => void;

/** An open connection, whatever library and protocol generation carry it. */
export interface SocketPort {
  emit(event: string, ...details: unknown[]): void;
  /**
   * Hands all events to one listener, until the returned function is called.
   * What became of the connection while nobody listened is told first; the messages of that time are gone.
   */
  listen(listener: Listener): () => void;
}

/** The library itself returns after every loss, but not once the server has dropped or refused it. */
const DROPPED_BY_SERVER = 'io server disconnect';
/** Keeps a refusing server from a busy loop. */
const RETURN_DELAY = 5000;

/** A browser fetches the library with the first connection, when the network may be gone already. */
async function loadLibrary(): Promise<{ io: typeof Connect }> {
  try {
    return await import('socket.io-client');
  } catch {
    await new Promise((resolve) => setTimeout(resolve, RETURN_DELAY));
    return loadLibrary();
  }
}

/** Completes when the server is reached for the first time, however long that takes. */
export async function socketConnection(
  clientType: string,
  uri: string,
  applicationType?: string,
  params?: AnyRecord,
): Promise<SocketPort> {
  const { io } = await loadLibrary();
  return new Promise((resolve) => {
    const query = { type: 'TOKEN', clientType, ...(applicationType && { applicationType }), ...params };
    const socket = io(uri, { transports: ['websocket'], query });
    let listener: Listener | undefined;
    let unheard: SocketEvent[] = [];
    let isFirstConnection = true;

    const returnLater = () => setTimeout(() => socket.connect(), RETURN_DELAY);

    const tell = (event: SocketEvent) => {
      if (listener) listener(event);
      // A new loss makes the states before it pointless.
      else if (event.type !== 'message')
        unheard = event.type === 'reconnecting' ? [event] : [...unheard, event];
    };

    socket.on('connect', () => {
      tell({ type: isFirstConnection ? 'connect' : 'reconnect' });
      isFirstConnection = false;
      resolve({
        emit: (event, ...details) => void socket.emit(event, ...details),
        listen: (newListener) => {
          listener = newListener;
          unheard.splice(0).forEach(newListener);
          return () => {
            if (listener === newListener) listener = undefined;
          };
        },
      });
    });
    socket.on('disconnect', (reason) => {
      tell({ type: 'reconnecting' });
      if (reason === DROPPED_BY_SERVER) returnLater();
    });
    socket.on('connect_error', () => {
      if (!socket.active) returnLater();
    });
    socket.on('message', (message: unknown) => {
      if (message && typeof message === 'object') tell({ type: 'message', message });
    });
  });
}
