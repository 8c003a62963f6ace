import { setTimeout as wait } from 'node:timers/promises';
import type { ServerResponse } from 'node:http';
import type { AnyRecord } from '../core/types';
import { anything, filled, flag, number, optional, record, text } from './checks';

/** What a test orders to go wrong with the next requests to a path. */
export interface Fault {
  /** With "*" for any text: "/pat/appointments/*". */
  path: string;
  method?: string;
  /** How many requests it strikes: one, unless said otherwise. */
  times?: number;
  /** Milliseconds before the request is looked at. */
  delay?: number;
  /** Milliseconds between the work and its answer. */
  hold?: number;
  /** The work is done first, and only its answer is replaced or lost. */
  afterwards?: boolean;
  /** The connection breaks within the answer. */
  breakOff?: boolean;
  status?: number;
  body?: AnyRecord;
  /** The answer's text as it stands, such as a gateway's page. */
  raw?: string;
  /** The content type of `raw`. */
  type?: string;
}

export const faultCheck = record({
  path: filled,
  method: optional(text),
  times: optional(number),
  delay: optional(number),
  hold: optional(number),
  afterwards: optional(flag),
  breakOff: optional(flag),
  status: optional(number),
  body: optional(anything),
  raw: optional(text),
  type: optional(filled),
});

type Request = Pick<Fault, 'path' | 'method'>;

function matches({ path, method }: Fault, request: Request): boolean {
  const pattern = path.replace(/[.+?^${}()|[\]\\]/g, String.raw`\$&`).replace(/\*/g, '.*');
  return (method ?? request.method) === request.method && new RegExp(`^${pattern}$`).test(request.path);
}

export function createFaults() {
  let ordered: Fault[] = [];
  return {
    order: (fault: Fault) => void ordered.push(fault),
    clear: () => void (ordered = []),
    take(request: Request): Fault | undefined {
      const fault = ordered.find((one) => matches(one, request));
      if (!fault) return undefined;
      fault.times = (fault.times ?? 1) - 1;
      if (fault.times <= 0) ordered = ordered.filter((other) => other !== fault);
      return fault;
    },
  };
}

/** Spoils the answer before or after the work, as ordered; true when it has been answered. */
export async function spoil(
  fault: Fault | undefined,
  when: 'before' | 'after',
  response: ServerResponse,
): Promise<boolean> {
  if (!fault) return false;
  const pause = when === 'before' ? fault.delay : fault.hold;
  if (pause) await wait(pause);
  if ((when === 'after') !== Boolean(fault.afterwards)) return false;
  const { breakOff, status, body, raw, type } = fault;
  if (breakOff) {
    response.writeHead(200, { 'Content-Type': 'application/json', 'Content-Length': '1000' });
    response.write('{"items":[', () => response.destroy());
    return true;
  }
  if (status === undefined && body === undefined && raw === undefined) return false;
  const usualType = raw === undefined ? 'application/json; charset=utf-8' : 'text/html; charset=utf-8';
  response.writeHead(status ?? 200, { 'Content-Type': type ?? usualType });
  response.end(raw ?? JSON.stringify(body ?? {}));
  return true;
}
