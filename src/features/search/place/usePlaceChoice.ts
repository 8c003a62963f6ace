/*
 * Leads from a picked city, or from the device's position, to the next step: either `onSelect`
 * gets the place and the screen is popped, or the practitioner search opens. Both ways set
 * `isLocked` first and release it by a timer once the step is done. The position takes more steps:
 * permission on Android, then the coordinates, then a look-up of the places there.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { addressesActions } from '@core/addresses/addressesActions';
import type { AddressRecord } from '@core/addresses/place';
import type { AnyRecord } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { CITY_SEARCH_MODAL, PRATICIAN_SEARCH } from '@/navigation/routes';
import { PERMISSION_DENIED, POSITION_UNAVAILABLE } from '@/platform/location/types';
import type { MapPoint } from '@/platform/map/types';
import { isPlatformAndroid } from '@/services/device';
import { findPlaces } from '@/services/findPlaces';
import { geolocalisation, requestLocationPermission } from '@/services/geolocation';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';

/** One choice at a time: the next screen needs a moment to come. */
const LOCK = 2000;

interface PlaceChoiceOptions {
  /** Takes the place, and the screen closes. Without it, the practitioners around the place open. */
  onSelect?: (place: AnyRecord) => void;
  /** Nobody knows what stands at the device's position. */
  onNothingFound: () => void;
}

/** What follows when a city, or the device's position, was chosen. */
export function usePlaceChoice({ onSelect, onNothingFound }: PlaceChoiceOptions) {
  const dispatch = useAppDispatch();
  const screen = useNavigation();
  const { name, params } = useRoute<RouteProp<RouteParams, 'city_search' | 'city_search_modal'>>();
  const [isLocked, setLocked] = useState(false);
  const lock = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the screen drops the pending timer, which would otherwise set state after unmounting.
  useEffect(() => () => clearTimeout(lock.current), []);

  // Restarts the two seconds when called again, so that an earlier timer cannot unlock too soon.
  const unlockLater = () => {
    clearTimeout(lock.current);
    lock.current = setTimeout(() => setLocked(false), LOCK);
  };

  const openPractitioners = (city?: AddressRecord) => {
    // The modal receives the searched item as `itemFrom`, the plain screen as `item`.
    const { item, itemFrom }: AnyRecord = params ?? {};
    // `HcdSearch` opens the modal over its results. The pop uncovers them and the replace swaps
    // them for the new search; in the reverse order the modal would be replaced and the pop would
    // lead back to the old results.
    if (name === CITY_SEARCH_MODAL) {
      navigation.pop();
      navigation.replace(PRATICIAN_SEARCH, { item: itemFrom, city });
    } else navigation.navigate(PRATICIAN_SEARCH, { item, city });
  };

  const handOver = (place: AnyRecord) => {
    onSelect?.(place);
    navigation.pop();
  };

  const handleItemPress = (place: AddressRecord) => {
    setLocked(true);
    dispatch(addressesActions.setItem(place));
    if (onSelect) handOver(place);
    else openPractitioners(place);
    unlockLater();
  };

  const choosePosition = async (point: MapPoint) => {
    const places = await findPlaces(dispatch, point);
    // Who has left meanwhile wants to see nothing of it.
    if (!screen.isFocused()) return;
    // A missing list and an empty one both count as nothing found.
    if (!places?.length) onNothingFound();
    else if (onSelect) handOver({ ...point, label: t('myPosition') });
    // The practitioners are searched around the address found first.
    else openPractitioners();
  };

  const handleCallLocation = () => {
    // Former places and the former choice go first, so that none of them is left over when
    // locating fails.
    dispatch(addressesActions.setItems([]));
    dispatch(addressesActions.setItem({}));
    setLocked(true);
    // After a position, `finally` starts the unlocking even if the look-up fails. Without a
    // position no screen follows, so the lock is released at once.
    geolocalisation(
      ({ coords: { longitude, latitude } }) =>
        void choosePosition({ longitude, latitude }).finally(unlockLater),
      ({ code }) => {
        setLocked(false);
        // Any other code unlocks without a message.
        if (code === POSITION_UNAVAILABLE) messageError(t('UNABLE_TO_RETRIEVE_LOCATION'));
        if (code === PERMISSION_DENIED) messageError(t('missing_permission_geoloc'));
      },
    );
  };

  const handleLocationPermission = async () => {
    // On Android a refusal ends here, before anything is emptied or locked. Other platforms go
    // straight to locating.
    if (isPlatformAndroid() && !(await requestLocationPermission()).granted) return;
    handleCallLocation();
  };

  return { isLocked, handleItemPress, handleLocationPermission };
}
