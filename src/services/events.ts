import type { AnyAction, AnyRecord } from '@core/types';

/** A store action as the bus carries it. `payload` and `res` speak of the websocket message, if it holds one. */
export interface AppBusEvent extends AnyRecord {
  type: string;
  res?: string;
  payload?: AnyRecord;
}

type Listener = (event: AppBusEvent) => void;

let listeners: { callback: Listener }[] = [];

/** The app's event bus: components that react to websocket notices listen here. */
export const Events = {
  /** Returns the function that ends the listening. */
  listen(callback: Listener): () => void {
    const listener = { callback };
    listeners = [...listeners, listener];
    return () => {
      listeners = listeners.filter((other) => other !== listener);
    };
  },

  send(action: AnyAction): void {
    const event = { ...action, res: action.message?.resource, payload: action.message };
    for (const { callback } of listeners) callback(event);
  },
};
