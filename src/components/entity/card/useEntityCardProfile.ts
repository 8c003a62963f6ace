import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { convertLongLat, getDistance } from '@/services/geolocation';
import type { RootState } from '@/store/types';

/** The places that the last address search found. */
export const patSearchLocationSelector = (state: RootState) => state.addresses.items;

/** Where distances start: the chosen place, as later searches bring others; before a choice, the first one found. */
const selectStart = (state: RootState) =>
  state.mainSearch.location.item || patSearchLocationSelector(state)[0];

/** [picture's id, name, speciality, distance, substitute's name, type, city] */
export function useEntityCardProfile(card?: CardHcd) {
  const start = useAppSelector(selectStart);
  const { mainPicture, address } = card?.publicInformation ?? {};
  const isPlaced = Boolean(start?.latitude && start.longitude);
  const metres = isPlaced ? getDistance(start as { latitude: number }, card?.getLongLat()) : null;
  return [
    mainPicture?.s3Id ?? null,
    card?.getName() || null,
    card?.getSpecialityName() ?? null,
    convertLongLat(metres),
    card?.getSubstituteName() ?? false,
    card?.type,
    address?.city ?? null,
  ] as const;
}
