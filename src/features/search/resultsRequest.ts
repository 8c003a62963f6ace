import type { AnyAction, CrudAction } from '@core/types';
import { patActions } from '@/store/resourceActions';
import { searchActions, type MainSearchState, type SearchedEntity } from '@/store/slices/mainSearch';
import type { RootState } from '@/store/types';
import { hasPage } from './entityKind';
import { getFilters } from './filters';
import { isLocatingSelector } from './selectors';

const FIRST_PAGE = 50;
const FURTHER_PAGE = 20;

/** Opening a practitioner or centre from the results leaves the search under it as it was. */
export function searchedEntity({ hcdItem, recents }: MainSearchState): SearchedEntity | undefined {
  const entity = hcdItem.item || undefined;
  return entity && hasPage(entity) ? recents.items[0]?.entity : entity;
}

/** What the results depend on besides their page; nothing until it is known what to search, and where. */
export function searchCriteria(state: RootState): string | undefined {
  if (isLocatingSelector(state)) return undefined;
  const { mainSearch, global } = state;
  const entity = searchedEntity(mainSearch);
  const place = mainSearch.location.item;
  return entity?.shortName && place ? JSON.stringify([entity, place, getFilters(global)]) : undefined;
}

/** Asks for the page of results that the search stands at; used again, it asks for the same one. */
export function resultsRequest({ mainSearch, global }: RootState): CrudAction {
  const { page } = mainSearch.results;
  const place = mainSearch.location.item || undefined;
  const query = {
    page,
    ...getFilters(global),
    'speciality.shortName': searchedEntity(mainSearch)?.shortName,
    latitude: place?.latitude,
    longitude: place?.longitude,
    limit: page === 0 ? FIRST_PAGE : FURTHER_PAGE,
  };
  return patActions.hcdAvailabilitiesActions.getList(query, { isReplace: page === 0 });
}

/** What reaching the end of the results does: it asks for the next page, or once more for one that failed. */
export function furtherResults(state: RootState): AnyAction | undefined {
  const { hcd, mainSearch } = state;
  if (hcd.isLoading || hcd.items.length === 0) return undefined;
  if (hcd.error) return resultsRequest(state);
  const { page } = mainSearch.results;
  const isAsked = hcd.queries.at(-1)?.page === page;
  return isAsked && page < hcd.total / FURTHER_PAGE ? searchActions.results.setPage(page + 1) : undefined;
}
