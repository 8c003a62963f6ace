import type { Dispatch } from 'redux';
import { searchActions, type SearchedPlace } from '@/store/slices/mainSearch';

const { setItem, setLoading } = searchActions.location;

/** Searches at this place, and waits no longer for the device's position. */
export function choosePlace(dispatch: Dispatch, place: SearchedPlace): void {
  // A copy: the look-up that is under way knows by it that the patient has chosen.
  dispatch(setItem({ ...place }));
  dispatch(setLoading(false));
}
