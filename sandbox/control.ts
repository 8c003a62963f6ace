import { setTimeout as wait } from 'node:timers/promises';
import type { ServerResponse } from 'node:http';
import type { AnyRecord } from '../core/types';
import { anything, filled, flag, number, optional, record, text, type Check } from './checks';
import type { HeaderTable } from './envelope';
import type { Platform } from './platform';
import { refuse } from './refusal';
import { createState } from './state';

/** One request (or one websocket event, as method "WS") as the sandbox understood it, and its body as it came. */
export interface JournalEntry {
  method: string;
  path: string;
  query: AnyRecord;
  headers: HeaderTable;
  body?: unknown;
  encrypted: boolean;
  raw: string;
}

interface Failure {
  path: string;
  method?: string;
  status?: number;
  body?: AnyRecord;
  times?: number;
  delay?: number;
  breakOff?: boolean;
}

const LONGEST_JOURNAL = 2000;

const COMMANDS: Record<string, Check> = {
  'POST /_control/reset': anything,
  'POST /_control/fail': record({
    path: filled,
    method: optional(text),
    status: optional(number),
    body: optional(anything),
    times: optional(number),
    delay: optional(number),
    breakOff: optional(flag),
  }),
  'POST /_control/push': record({ message: anything, room: optional(text) }),
  'POST /_control/interrupt': anything,
  'GET /_control/messages': anything,
  'GET /_control/journal': anything,
};

/** The tests' way behind the scenes: what is to fail next, and what happened so far. */
export function createControl() {
  let journal: JournalEntry[] = [];
  let failures: Failure[] = [];

  const run: Record<string, (platform: Platform, body: AnyRecord) => unknown> = {
    'POST /_control/reset'(platform) {
      journal = [];
      failures = [];
      platform.state = createState();
    },
    'POST /_control/fail'(_, failure) {
      failures.push(failure as Failure);
    },
    'POST /_control/push'(platform, { message, room }) {
      const { service, channel, status } = message.payload ?? {};
      const announced = channel === 'encryption' ? 'MOBILE_PATIENT_ENCRYPTION' : service;
      if (message.action === 'ANNOUNCEMENT' && announced) platform.state.services[announced] = status;
      platform.realtime.push(message, room);
    },
    'POST /_control/interrupt': (platform) => void platform.realtime.interrupt(),
    'GET /_control/messages': ({ state }) => state.messages,
    'GET /_control/journal': () => journal,
  };

  return {
    record(entry: JournalEntry) {
      journal.push(entry);
      if (journal.length > LONGEST_JOURNAL) journal.shift();
    },

    serve(platform: Platform, { method, path, raw }: JournalEntry): unknown {
      const command = `${method} ${path}`;
      const check = COMMANDS[command] ?? refuse(404, 'NOT_FOUND', `there is no ${command}`);
      const body = raw ? JSON.parse(raw) : {};
      check(body, 'body');
      return run[command]?.(platform, body) ?? {};
    },

    /** Spoils the answer if a failure was ordered for this request; true when it has been answered. */
    async interfere({ method, path }: JournalEntry, response: ServerResponse): Promise<boolean> {
      const failure = failures.find((wanted) => wanted.path === path && (wanted.method ?? method) === method);
      if (!failure) return false;
      failure.times = (failure.times ?? 1) - 1;
      if (failure.times <= 0) failures = failures.filter((other) => other !== failure);
      if (failure.delay) await wait(failure.delay);
      if (failure.breakOff) {
        response.writeHead(200, { 'Content-Type': 'application/json', 'Content-Length': '1000' });
        response.write('{"items":[', () => response.destroy());
        return true;
      }
      if (failure.status === undefined) return false;
      response.writeHead(failure.status, { 'Content-Type': 'application/json; charset=utf-8' });
      response.end(JSON.stringify(failure.body ?? {}));
      return true;
    },
  };
}
