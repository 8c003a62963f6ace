import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { AnyRecord } from '@core/types';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useReturn } from '@/hooks/useReturn';
import {
  homeSearchResultCurrentVisibleItem,
  homeSearchResultRef,
  refListSearchResult,
} from '@/services/handles';
import { searchActions } from '@/store/slices/mainSearch';
import type { RootState } from '@/store/types';
import { furtherResults, resultsRequest, searchCriteria } from '../resultsRequest';
import { patSearchLoadingSelector, patSearchResultSelector } from '../selectors';
import { isResting } from '../usePatSearchResults';

const MINUTE = 60_000;

/** The newest request whose results have been on the screen. */
let shownQuery: AnyRecord | undefined;

/** The results of an earlier visit show times that have passed since, or been taken: they are read once more. */
function useCurrentTimes(): void {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();

  const readAnew = () => {
    const state = store.getState();
    if (isResting() || state.hcd.isLoading || !searchCriteria(state)) return;
    // Another page than the first one brings its own request.
    const isFirstPage = state.mainSearch.results.page === 0;
    dispatch(isFirstPage ? resultsRequest(state) : searchActions.results.setPage(0));
  };
  useReturn(readAnew);
  const readOnOpening = useEffectEvent(() => {
    const query = store.getState().hcd.queries.at(-1);
    const isJustAsked = query !== shownQuery && Date.now() - (query?.timestamp ?? 0) < MINUTE;
    if (!isJustAsked) readAnew();
  });
  useEffect(() => readOnOpening(), []);
  const query = useAppSelector(({ hcd }) => hcd.queries.at(-1));
  useEffect(() => {
    shownQuery = query;
  }, [query]);
}

/** The list's side of the results: what it holds, how it lies, and where it stands. */
export function useHomeResult() {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const items = useAppSelector(patSearchResultSelector);
  const isLoading = useAppSelector(patSearchLoadingSelector);
  const criteria = useAppSelector(searchCriteria);
  useCurrentTimes();
  /** Where the sheet rests, and the card of which search was in view when it came there. */
  const [rest, setRest] = useState({ sheetIndex: 1, firstCard: 0, criteria });

  const handleScrollToIndex = (index: number) =>
    homeSearchResultRef.current?.scrollToIndex({ index, animated: false });

  /** How many cards were held when the list came to its end. */
  const heldAtEnd = useRef<number>(undefined);
  const handleNextPage = () => {
    heldAtEnd.current = store.getState().hcd.items.length;
    const action = furtherResults(store.getState());
    if (action) dispatch(action);
  };
  const goOn = useEffectEvent(() => {
    const { hcd } = store.getState();
    if (hcd.items.length === heldAtEnd.current && !hcd.error) handleNextPage();
  });
  // The first page is longer than the others, so the next ones may bring nobody new. The list stays at its end then, and
  // doesn't say so again.
  useEffect(() => {
    if (!isLoading) goOn();
  }, [isLoading]);

  useImperativeHandle(
    refListSearchResult,
    () => ({
      handleScrollToIndex,
      setCurrentIndex: (sheetIndex) =>
        setRest({
          sheetIndex,
          firstCard: homeSearchResultCurrentVisibleItem.current ?? 0,
          criteria: searchCriteria(store.getState()),
        }),
    }),
    [store],
  );

  // Another search is read from its beginning.
  useEffect(() => {
    if (criteria) homeSearchResultRef.current?.scrollToOffset({ offset: 0, animated: false });
    return () => {
      homeSearchResultCurrentVisibleItem.current = null;
      heldAtEnd.current = undefined;
    };
  }, [criteria]);

  const firstCard = rest.criteria === criteria ? rest.firstCard : 0;
  return { items, isLoading, sheetIndex: rest.sheetIndex, firstCard, handleNextPage };
}
