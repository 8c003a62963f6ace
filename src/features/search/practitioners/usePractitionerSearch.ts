import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { asyncActions } from '@core/serial/asyncActions';
import type { AnyRecord, RequestFailure } from '@core/types';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import type { HcdSearchParams } from '@/navigation/routeParams';
import { failureText } from '@/services/failures';
import { messageToast } from '@/services/messages';
import { t } from '@/services/translation';
import { hcdActions, patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';
import { noChoices, toSearchFilters, type Choices } from './filterRows';
import { searchedPlace, searchLocation, type LocalityRecord } from './searchPlace';

const PAGE_LENGTH = 10;
const { localitiesActions } = patActions;

interface Run {
  page: number;
  isLoading: boolean;
  /** A full page lets expect another one. */
  isFull: boolean;
  failure?: RequestFailure;
}

interface Towns {
  items?: LocalityRecord[];
}

/** What the earlier form of the screen does in its own way. */
interface SearchWay {
  /** Reads the town of the place. */
  readTown?: (place?: AnyRecord) => Promise<Towns>;
  /** Demonstration accounts search as everybody does, and never get what was kept of an earlier answer. */
  isPublic?: boolean;
}

/** Finds practitioners and centres around one place, ten at a time. They lie where the main search keeps its own. */
export function usePractitionerSearch(
  { item, city, isVaccine = false }: HcdSearchParams,
  { readTown, isPublic = false }: SearchWay = {},
) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const items = useAppSelector(({ hcd }) => hcd.items);
  // The same for all pages, whatever address is looked up in the meantime.
  const [place] = useState(() => searchedPlace(store.getState(), city));
  const location = useRef<AnyRecord>({});
  const [run, setRun] = useState<Run>({ page: 0, isLoading: true, isFull: false });
  const [choices, setChoices] = useState(noChoices);
  const filters = useRef<AnyRecord>({});
  const newestRun = useRef(0);

  /** Gives how many were found. */
  const find = async (page: number, isCurrent: () => boolean): Promise<number> => {
    const cityCodes = [place?.citycode, place?.zipCode];
    const localities = localitiesActions.getList({ cityCodes });
    if (page === 0) {
      const answer = await (readTown?.(place) ?? asyncActions<Towns>(dispatch, localities));
      if (!isCurrent()) return 0;
      const locality = answer?.items?.find(({ code }) => code === place?.citycode);
      dispatch(localitiesActions.setItem(locality ?? null));
      location.current = searchLocation(place, isVaccine ? undefined : locality);
    }
    dispatch(localities);

    const isDemo = Boolean(store.getState().users.item?.userPatientInformation?.isDemo);
    const fresh = isPublic && isDemo ? { ts: Date.now() } : {};
    const query = { page, ...filters.current, getAllVaccinationPlaces: isVaccine, ...fresh };
    const { search } = hcdActions.getActions(isDemo && !isPublic);
    const request = search(query, item, location.current, { isReplace: page === 0 });
    const { items: found } = await new Promise<AnyRecord>((resolve, reject) => {
      dispatch({ ...request, onSuccess: resolve, onError: reject });
    });
    return found?.length ?? 0;
  };

  const search = async (page = 0): Promise<void> => {
    newestRun.current += 1;
    const turn = newestRun.current;
    const isCurrent = () => newestRun.current === turn;
    setRun(({ isFull }) => ({ page, isLoading: true, isFull }));
    let failure: RequestFailure | undefined;
    // A page that fails can be asked for again.
    let isFull = page > 0;
    try {
      isFull = (await find(page, isCurrent)) >= PAGE_LENGTH;
    } catch (error) {
      failure = error as RequestFailure;
    }
    if (!isCurrent()) return undefined;
    // Whoever signs in or out meanwhile still wants to see these.
    if (failure?.code === 'LOGIN_CHANGED') return search(page);
    if (failure && page > 0) messageToast(failureText(failure, t('unknownError')), {}, 'error');
    return setRun({ page, isLoading: false, isFull, failure });
  };

  const isFirstPageLoading = run.isLoading && run.page === 0;

  /** What the results answered when another screen came to the front; null when there was no answer yet. */
  const lastQuery = useRef<AnyRecord | null | undefined>(null);
  const comeToFront = useEffectEvent(() => {
    if (lastQuery.current === store.getState().hcd.queries[0]) return;
    dispatch(hcdActions.getActions().setItems([]));
    void search();
  });
  const leaveFront = useEffectEvent(() => {
    // The main search may be in front now: nothing of this one shall come into its results.
    if (isFirstPageLoading) newestRun.current += 1;
    const isAnswered = run.page > 0 || !(run.isLoading || run.failure);
    lastQuery.current = isAnswered ? store.getState().hcd.queries[0] : null;
  });
  useEffect(() => {
    if (!isFocused) return undefined;
    comeToFront();
    return () => leaveFront();
  }, [isFocused]);

  useEffect(() => () => void dispatch(localitiesActions.setItem([])), [dispatch]);

  const { page, failure } = run;
  return {
    ...run,
    items,
    place,
    isFirstPageLoading,
    /** Absent when there are no more. After a failure it asks for the same page again. */
    fetchMore: run.isFull ? () => void search(failure ? page : page + 1) : undefined,
    retry: () => void search(page),
    /** What the filters' sheet has chosen: it counts for this search alone. */
    choices,
    searchAnew: (next: Choices) => {
      setChoices(next);
      filters.current = next === noChoices ? {} : toSearchFilters(next);
      void search();
    },
  };
}
