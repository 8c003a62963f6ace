/*
 * Keeps the state of the address search: the last query, the places found, the chosen one and
 * whether a request is running. A request stores its query, its loading action raises the flag,
 * and its success lowers it and fills the items from which a choice is then made by id.
 */
import {
  ADDRESS_MERGE_ITEM,
  ADDRESS_SET_ITEM,
  ADDRESS_SET_ITEMS,
  REVERSE_ADDRESS,
  REVERSE_ADDRESS_LOADING,
  REVERSE_ADDRESS_SUCCESS,
  SEARCH_ADDRESS,
  SEARCH_ADDRESS_LOADING,
  SEARCH_ADDRESS_SUCCESS,
} from '../actions/actionTypes';
import type { AnyAction, AnyRecord } from '../types';
import { transformAddress, type AddressRecord, type Place } from './place';

export interface AddressesState {
  query: AnyRecord;
  items: AddressRecord[];
  /** Absent when a choice found nothing. */
  item?: AddressRecord | null;
  isLoading: boolean;
  /** 0 after a reverse search, -1 after a search. */
  selectedItemIndex?: number;
  error: null;
}

export const initialState: AddressesState = {
  query: {},
  items: [],
  item: null,
  isLoading: false,
  error: null,
};

export function addressesReducer(state: AddressesState = initialState, action: AnyAction): AddressesState {
  const { type, payload } = action;
  switch (type) {
    case SEARCH_ADDRESS:
    case REVERSE_ADDRESS:
      // Replaces the former query as a whole; the items stay until an answer arrives.
      return { ...state, query: { ...payload } };
    case SEARCH_ADDRESS_LOADING:
    case REVERSE_ADDRESS_LOADING:
      return { ...state, isLoading: true };
    case SEARCH_ADDRESS_SUCCESS:
    case REVERSE_ADDRESS_SUCCESS: {
      // A success without a payload counts as an empty answer.
      const places: Place[] = payload ?? [];
      // While the patient types on, an empty answer leaves the earlier places in view.
      const isKept = places.length > 0 || action.query?.skipFilter;
      return {
        ...state,
        isLoading: false,
        selectedItemIndex: type === SEARCH_ADDRESS_SUCCESS ? -1 : 0,
        items: isKept ? places.map(transformAddress) : [...state.items],
      };
    }
    case ADDRESS_SET_ITEM:
      // The choice must be among the current items, so they have to be set before it. An unknown
      // id clears the earlier choice.
      return { ...state, item: state.items.find(({ id }) => id === payload.item?.id) };
    case ADDRESS_SET_ITEMS:
      return { ...state, items: payload.items };
    case ADDRESS_MERGE_ITEM:
      // Merges the short name alone and keeps the rest of the chosen item. With nothing chosen,
      // the item then consists of that one field.
      return { ...state, item: { ...state.item, shortName: payload.item?.shortName } as AddressRecord };
    default:
      return state;
  }
}
