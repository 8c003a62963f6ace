import type { AddressRecord } from '@core/addresses/place';
import type { AnyRecord } from '@core/types';
import { sliceGenerator } from '../sliceGenerator';

interface Choice<Item> {
  item: Item | false;
  items: Item[];
  isLoading: boolean;
}

export interface SearchInput {
  inputValue: string;
  isFocus: boolean;
  display: boolean;
}

/** What is searched: a suggestion, a speciality's tile, or a practitioner or centre. */
export interface SearchedEntity extends AnyRecord {
  name?: string;
  shortName?: string;
  /** "speciality", "expertise", "practitioner" or "center" */
  objectType?: string;
}

/** Where it is searched. The device's own position has no city, and may have no more than its coordinates. */
export interface SearchedPlace extends Partial<Omit<AddressRecord, 'city'>> {
  city?: string | null;
}

/** A search of this session, with the place it was made at. */
export interface RecentSearchEntry {
  entity: SearchedEntity;
  addresse?: SearchedPlace | false;
}

/** The filters as the platform's search takes them. */
export interface SearchFilters {
  consultationModeFilter: string;
  'availabilityFilter.type': string;
  /** "2024-05-13" */
  'availabilityFilter.value'?: string;
  newPatientFilter: string;
  extraFeeFilter: string;
  languageFilters: string[];
  thirdPartyFilter?: string | null;
}

/** What the search screens share: the two inputs, what was chosen in them, the page of results. */
export interface MainSearchState {
  entity: SearchInput;
  location: Choice<SearchedPlace> & SearchInput & { geoLocationCity: string | null };
  recents: Choice<RecentSearchEntry>;
  hcdItem: Choice<SearchedEntity>;
  results: { page: number };
  map: { showMap: boolean };
}

const choice: Choice<never> = { item: false, items: [], isLoading: false };
const input: SearchInput = { inputValue: '', isFocus: false, display: false };

export const [searchActions, searchReducer, InitialStateMainSearch] = sliceGenerator<MainSearchState>(
  [
    { resource: 'entity', targets: input },
    { resource: 'location', targets: { ...choice, ...input, geoLocationCity: null } },
    { resource: 'recents', targets: choice },
    { resource: 'hcdItem', targets: choice },
    { resource: 'results', targets: { page: 0 } },
    { resource: 'map', targets: { showMap: false } },
  ],
  'SET_SEARCH_ACTIONS',
);
