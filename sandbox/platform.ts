import type { Envelopes } from './envelope';
import type { Realtime } from './realtime';
import type { State } from './state';
import type { Tokens } from './tokens';

/** What the routes share: the data, and the services around it. */
export interface Platform {
  state: State;
  readonly tokens: Tokens;
  readonly envelopes: Envelopes;
  readonly realtime: Realtime;
  /** The sandbox's own address, for links to itself. */
  readonly url: () => string;
  /** "Sends" an SMS or a mail: it is kept for the tests and told to whoever runs the sandbox. */
  readonly send: (message: Omit<Message, 'date'>) => void;
}

export interface Message {
  kind: 'sms' | 'mail';
  to: string;
  text: string;
  /** The code or link that the receiver is to use. */
  code?: string;
  date: string;
}
