import type { SearchedPlace } from '@/store/slices/mainSearch';

const MOST = 3;

/** The last places with this one at their head. One that has no city would say nothing to the patient later. */
export function withPlace(recents: SearchedPlace[], current: SearchedPlace): SearchedPlace[] {
  if (!current.city) return recents;
  const known = recents.findIndex(({ id }) => id === current.id);
  const others = known < 0 ? recents.slice(0, MOST - 1) : recents.filter((_, index) => index !== known);
  return [current, ...others];
}
