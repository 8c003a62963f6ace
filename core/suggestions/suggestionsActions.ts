import {
  SUGGEST_RESET,
  SUGGEST_SEARCH,
  SUGGEST_SEARCH_VIA_BACKEND,
  SUGGEST_SET_ITEM,
  SUGGEST_SET_ITEMS,
} from '../actions/actionTypes';
import type { AnyRecord } from '../types';

export interface SuggestionOptions {
  /** Demo practitioners and centres are shown to demo users only. */
  isDemo?: boolean;
  /** The base address of the web front, for the backend search. */
  url?: string;
}

export const suggestionsActions = {
  search: (query: string, options: SuggestionOptions = {}) => ({
    type: SUGGEST_SEARCH,
    payload: { query, options },
  }),
  searchViaBackend: (query: string, options: SuggestionOptions = {}) => ({
    type: SUGGEST_SEARCH_VIA_BACKEND,
    payload: { query, options },
  }),
  setItem: (item: AnyRecord) => ({ type: SUGGEST_SET_ITEM, payload: { item } }),
  setItems: (items: AnyRecord[]) => ({ type: SUGGEST_SET_ITEMS, payload: { items } }),
  reset: () => ({ type: SUGGEST_RESET, resource: 'suggestions' }),
};
