import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { AppConstants } from '@/models/constants/appConstants';
import {
  clearPratListForTlcImmediateAction,
  getPratListForTlcImmediateAction,
} from '@/models/operations/videoSessions';
import type { SpecialityRecord } from '@/models/records';
import { patActions } from '@/store/resourceActions';
import type { PlaceFilter } from './usePlaceOfSearch';

const PAGE_LENGTH = AppConstants.API_LIMIT.GLOBAL;

export interface TlcFilters {
  place?: PlaceFilter;
  speciality?: SpecialityRecord;
  /** Only practitioners who accept new patients. */
  isLimited: boolean;
}

const queryOf = ({ place, speciality, isLimited }: TlcFilters) => ({
  ...(place && { latitude: place.latitude, longitude: place.longitude }),
  patientLimitationFilter: isLimited ? 'PUBLIC' : 'ALL',
  ...(speciality && { 'speciality.shortName': speciality.shortName }),
});

/** Who takes teleconsultations now, read anew with each change of the filters. */
export function useAvailablePractitioners(filters: TlcFilters, isReady: boolean) {
  const dispatch = useAppDispatch();
  const { items, total, isLoading, error } = useAppSelector((state) => state.hcdTlcImmediate);
  const query = queryOf(filters);
  const wanted = JSON.stringify(query);
  // While the patient reads, somebody may stop or begin, and a page repeats a row of the one before.
  const pagesRead = Math.ceil(items.length / PAGE_LENGTH);

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const load = (page: number) =>
    void dispatch(getPratListForTlcImmediateAction({ filters: { ...query, page }, isReplace: page === 0 }));
  const refresh = () => {
    load(0);
    // The filter's own list, which offers no second try.
    dispatch({
      ...patActions.specialitiesImmediateTlcActions.getList(),
      repeatWhile: () => isOpen.current,
    });
  };

  const start = useEffectEvent(() => {
    dispatch(clearPratListForTlcImmediateAction());
    if (isReady) refresh();
  });
  // Nobody shall see an empty list, not even for a moment, before its question was asked.
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- each change starts the list anew
  useLayoutEffect(() => start(), [isReady, wanted]);
  useEffect(() => () => void dispatch(clearPratListForTlcImmediateAction()), [dispatch]);

  return {
    items,
    isLoading,
    failure: error,
    refresh,
    // After a failed page the same one is asked for again.
    loadMore: () => load(pagesRead),
    hasMore: total ? items.length > 0 && pagesRead * PAGE_LENGTH < total : undefined,
  };
}
