import type { AnyRecord } from '../types';
import { get } from './records';

export const firstPresent = (state: AnyRecord, ...paths: string[]) =>
  paths.map((path) => get(state, path)).find((value) => value !== undefined && value !== null);

export const tokenOf = (state: AnyRecord): string | undefined =>
  firstPresent(state, 'authentication.item.token', 'users.item.token');

/** The id of whoever is signed in. */
export const accountOf = (state: AnyRecord) => firstPresent(state, 'users.item.id', 'authentication.item.id');
