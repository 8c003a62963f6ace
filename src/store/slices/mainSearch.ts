import type { AnyRecord } from '@core/types';
import { sliceGenerator } from '../sliceGenerator';

type Chosen = AnyRecord | false;

interface Choice {
  item: Chosen;
  items: AnyRecord[];
  isLoading: boolean;
}

interface SearchInput {
  inputValue: string;
  isFocus: boolean;
  display: boolean;
}

/** What the search screens share: the two inputs, what was chosen in them, the filters, the page of results. */
export interface MainSearchState {
  entity: SearchInput;
  location: Choice & SearchInput & { geoLocationCity: AnyRecord | null };
  recents: Choice;
  filters: Choice;
  hcdItem: Choice;
  results: { page: number };
  map: { showMap: boolean };
}

const choice: Choice = { item: false, items: [], isLoading: false };
const input: SearchInput = { inputValue: '', isFocus: false, display: false };

export const [searchActions, searchReducer, InitialStateMainSearch] = sliceGenerator<MainSearchState>(
  [
    { resource: 'entity', targets: input },
    { resource: 'location', targets: { ...choice, ...input, geoLocationCity: null } },
    { resource: 'recents', targets: choice },
    { resource: 'filters', targets: choice },
    { resource: 'hcdItem', targets: choice },
    { resource: 'results', targets: { page: 0 } },
    { resource: 'map', targets: { showMap: false } },
  ],
  'SET_SEARCH_ACTIONS',
);
