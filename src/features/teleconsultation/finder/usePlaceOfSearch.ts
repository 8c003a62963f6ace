import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/hooks/store';
import { userGetConnected } from '@/models/session';
import type { User } from '@/models/User';
import type { MapPoint } from '@/platform/map/types';
import { geolocalisation } from '@/services/geolocation';
import { PERMISSIONS_KELVO } from '@/services/permissions';
import { t } from '@/services/translation';
import { patActions } from '@/store/resourceActions';
import type { RootState } from '@/store/types';

export interface PlaceFilter extends MapPoint {
  label: string;
}

/** Where the account's holder lives, when the address has a position. */
export function homeOf(user?: User | null): PlaceFilter | undefined {
  const address = (user?.getDefaultProfile() || undefined)?.address;
  const { x: longitude, y: latitude } = address?.location ?? {};
  return longitude && latitude ? { longitude, latitude, label: address?.city || 'Mon adresse' } : undefined;
}

/** The place around which practitioners are looked for first, and whether it is settled: there may be none. */
export function usePlaceOfSearch() {
  const { getState, dispatch } = useStore<RootState>();
  const canLocate = useAppSelector(
    ({ permissions }) => permissions.status[PERMISSIONS_KELVO.LOCATION._ID] ?? false,
  );
  const [search, setSearch] = useState<{ place: PlaceFilter | false; isReady: boolean }>({
    place: false,
    isReady: false,
  });

  useEffect(() => {
    let isCurrent = true;
    const settle = (place?: PlaceFilter) => {
      if (!isCurrent) return;
      setSearch((last) => ({ place: place ?? last.place, isReady: true }));
      dispatch(patActions.specialitiesActions.getList());
      userGetConnected();
    };
    const home = homeOf(getState().users.item);
    if (home || !canLocate) settle(home);
    else {
      geolocalisation(
        ({ coords: { latitude, longitude } }) =>
          settle(latitude && longitude ? { latitude, longitude, label: t('myPosition') } : undefined),
        () => settle(),
      );
    }
    return () => {
      isCurrent = false;
    };
  }, [canLocate, getState, dispatch]);

  return [search.place, search.isReady] as const;
}
