import type { NavigationState } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { PRATICIAN_SEARCH } from '@/navigation/routes';
import { NavigationRef } from '@/services/handles';
import { patActions } from '@/store/resourceActions';
import { searchActions } from '@/store/slices/mainSearch';
import type { RootState } from '@/store/types';
import { resultsRequest, searchCriteria } from './resultsRequest';
import { isSearchResultSelector } from './selectors';
import { useSearchBarHandlers } from './useSearchBarHandlers';

type RouteState = Partial<NavigationState>;

/** Also true while another page covers that search. In a tab that isn't on show it doesn't count: there it rests itself. */
const isPractitionerSearchOpen = ({ type, routes = [], index = 0 }: RouteState = {}): boolean => {
  const open = type === 'tab' ? routes.slice(index, index + 1) : routes;
  return open.some(
    ({ name, state }) =>
      name === PRATICIAN_SEARCH || (state && isPractitionerSearchOpen(state as RouteState)),
  );
};

const onRouteChange = (listener: () => void) =>
  NavigationRef.current?.addListener('state', listener) ?? (() => {});

/** The practitioner search keeps its results and filters where this search keeps them: one rests while the other is open. */
export const isResting = () => isPractitionerSearchOpen(NavigationRef.current?.getRootState());

/** What makes another search. A filter leaves the results standing until there are new ones. */
const searchKeys = ['speciality.shortName', 'latitude', 'longitude'];

function useResultsQuery() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const criteria = useAppSelector(searchCriteria);
  const page = useAppSelector(({ mainSearch }) => mainSearch.results.page);
  const rests = useSyncExternalStore(onRouteChange, isResting);
  const asked = useRef<{ wanted?: string; page: number }>({ page: 0 });

  const ask = useEffectEvent((wanted: string | undefined, page: number) => {
    const isNewSearch = asked.current.wanted !== wanted;
    // Comes back here once a new search has begun at its first page.
    if (!isNewSearch && asked.current.page === page) return;
    asked.current = { wanted, page: isNewSearch ? 0 : page };
    if (!wanted) return;
    if (isNewSearch && page !== 0) dispatch(searchActions.results.setPage(0));
    const request = resultsRequest(store.getState());
    const shown = store.getState().hcd.queries.at(-1);
    // Until the answer comes, the last search's practitioners would pass for those of this speciality or town.
    if (shown && searchKeys.some((key) => shown[key] !== request.payload?.[key])) {
      dispatch(patActions.hcdAvailabilitiesActions.setItems([]));
    }
    dispatch(request);
  });
  useEffect(() => ask(rests ? undefined : criteria, page), [criteria, page, rests]);
}

/** Keeps the results up to date with what is searched, for as long as its one host is mounted: the search's home. */
export function usePatSearchResults() {
  const isSearchResult = useAppSelector(isSearchResultSelector);
  const handlers = useSearchBarHandlers();
  useResultsQuery();
  return { isSearchResult, ...handlers };
}
