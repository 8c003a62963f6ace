import type { AnyRecord } from '../core/types';
import type { Practice } from './data/directory';
import type { HeaderTable } from './envelope';

export interface Account {
  /** The account as the app reads it. */
  record: AnyRecord;
  password: string;
  wrongPasswords: number;
  blockedUntil: number;
  /** The last SMS code sent, and the number it confirms. */
  smsCode?: string;
  newPhone?: { phoneNumber: string; phoneCountry: string };
  /** The last mail link sent, and the address it confirms. */
  newEmail?: { code: string; username: string; expires: number };
}

export interface Appointment {
  owner: string;
  practice: Practice;
  slotId: string;
  record: AnyRecord;
}

export interface Document {
  owner: string;
  record: AnyRecord;
  file: Buffer;
  /** The one that it was sent for. */
  appointmentId?: string;
}

export interface VideoSession {
  owner: string;
  practice: Practice;
  record: AnyRecord;
}

export interface Message {
  kind: 'sms' | 'mail';
  to: string;
  text: string;
  /** The code or link that the receiver is to use. */
  code?: string;
  date: string;
}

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
