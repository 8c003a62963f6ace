import { TurboModuleRegistry } from 'react-native';

type Tell = (event: object | null) => void;
type Emitters = Record<string, (tell: Tell) => unknown>;

/**
 * These events don't always say whose they are. The library drops them for it, and fails over an empty one: a call in a
 * tunnel would end the whole app.
 */
const nameless = ['onSessionReconnecting', 'onSessionReconnected', 'onSessionError'];

let current: string;

/** There is one call at a time: they are this one's. */
export function nameEvents(sessionId: string): void {
  current = sessionId;
}

const native = TurboModuleRegistry.get('OpentokReactNative') as unknown as Emitters | null;
for (const name of nameless) {
  const listen = native?.[name];
  if (!native || !listen) continue;
  const value = (tell: Tell) => listen.call(native, (event) => tell({ sessionId: current, ...event }));
  Object.defineProperty(native, name, { value, configurable: true });
}
