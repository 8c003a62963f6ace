import {
  SUGGEST_RESET,
  SUGGEST_SEARCH,
  SUGGEST_SEARCH_LOADING,
  SUGGEST_SEARCH_SUCCESS,
  SUGGEST_SEARCH_VIA_BACKEND,
  SUGGEST_SET_ITEM,
  SUGGEST_SET_ITEMS,
} from '../actions/actionTypes';
import type { AnyAction } from '../types';
import type { Hit } from './algolia';

/** A hit of a search, with the text to show. */
export interface SearchSuggestion extends Hit {
  label?: string;
  id?: string;
}

export interface SuggestionsState {
  items: SearchSuggestion[];
  query: string;
  /** Absent until the patient picks one. */
  item?: SearchSuggestion;
  isLoading: boolean;
  error: null;
}

const initialState: SuggestionsState = { items: [], query: '', isLoading: false, error: null };

const toSuggestion = (hit: Hit): SearchSuggestion => ({
  ...hit,
  label: hit.name || `${hit.firstName} ${hit.lastName}`,
  id: hit.objectID,
});

/** The hit that was picked. Specialities come from shortcuts too, which know their short name alone. */
function chosenItem(items: SearchSuggestion[], chosen: SearchSuggestion): SearchSuggestion {
  const key = ['speciality', 'expertise'].includes(chosen.objectType ?? '') ? 'shortName' : 'id';
  const hit = items.find((item) => item[key] === chosen[key]);
  return hit ? { ...hit } : chosen;
}

export function suggestionsReducer(
  state: SuggestionsState = initialState,
  { type, payload }: AnyAction,
): SuggestionsState {
  switch (type) {
    case SUGGEST_SEARCH:
    case SUGGEST_SEARCH_VIA_BACKEND:
      return { ...state, query: payload.query };
    case SUGGEST_SEARCH_LOADING:
      return { ...state, isLoading: true };
    case SUGGEST_SEARCH_SUCCESS:
      return { ...state, isLoading: false, items: payload.map(toSuggestion) };
    case SUGGEST_SET_ITEM:
      return { ...state, item: chosenItem(state.items, payload.item) };
    case SUGGEST_SET_ITEMS:
      return { ...state, items: [...payload.items] };
    case SUGGEST_RESET:
      return initialState;
    default:
      return state;
  }
}
