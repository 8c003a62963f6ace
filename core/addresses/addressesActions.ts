/*
 * Creates the actions of the address search: two that ask for places and three that change the
 * stored ones directly.
 */
import {
  ADDRESS_MERGE_ITEM,
  ADDRESS_SET_ITEM,
  ADDRESS_SET_ITEMS,
  REVERSE_ADDRESS,
  SEARCH_ADDRESS,
} from '../actions/actionTypes';
import type { AnyRecord } from '../types';
import type { AddressRecord } from './place';

/** Keeps letters, digits, white space, commas and hyphens. */
export const cleanAddressQuery = (text: string): string => text.replace(/[^\p{L}0-9\s,-]/gu, '').trim();

// The resources name the paths of the address server.
export const addressesActions = {
  // The options come last, so they can replace the limit and add `type`, `skipFilter` or
  // `isLight`, which `searchAddresses` reads from the payload.
  search: (text: string, options: AnyRecord = {}) => ({
    type: SEARCH_ADDRESS,
    resource: 'search',
    payload: { q: cleanAddressQuery(text), limit: 20, ...options },
  }),
  reverse: (long: number, lat: number) => ({
    type: REVERSE_ADDRESS,
    resource: 'reverse',
    payload: { long, lat, type: 'street' },
  }),
  // The reducer reads only the id and looks the full record up among its items.
  setItem: (item: Partial<AddressRecord>) => ({ type: ADDRESS_SET_ITEM, payload: { item } }),
  setItems: (items: AddressRecord[]) => ({ type: ADDRESS_SET_ITEMS, payload: { items } }),
  // Of the given fields the reducer takes over only `shortName`.
  mergeItem: (item: Partial<AddressRecord>) => ({ type: ADDRESS_MERGE_ITEM, payload: { item } }),
};
