import type { Id } from '@core/types';
import type { CardHcd } from '@/models/CardHcd';
import type { PublicInformationRecord } from '@/models/PublicInformation';
import type { MapPoint } from '@/platform/map/types';
import { getFullAddress } from '@/services/geolocation';
import { stringUpperCaseFirst } from '@/services/strings';
import { t } from '@/services/translation';

/** Where patients are received: a centre, or a centre's own card. */
export interface Place {
  id?: Id;
  name?: string;
  /** A centre's card has its name here. */
  center?: { id?: Id; name?: string };
  publicInformation?: PublicInformationRecord;
}

export const isPractitionerCard = (card?: Partial<CardHcd> | null): boolean => card?.type === 'PRACTITIONER';

/** The place that belongs to a card; `places` names all of a practitioner's, when they are known. */
export function placeOf(card?: Partial<CardHcd> | null, places: Place[] = []): Place | undefined {
  if (!isPractitionerCard(card)) return card ?? undefined;
  return places.length > 0 ? places.find(({ id }) => id === card?.center?.id) : card?.center;
}

export const placeName = (place?: Place): string => place?.name || place?.center?.name || '';

export const placeAddress = (place?: Place): string | null => {
  const address = place?.publicInformation?.address;
  return address ? getFullAddress(address) : null;
};

/** Nothing stands at 0, 0: it means that the position isn't known. */
export function placePosition(place?: Place): MapPoint | undefined {
  const { x, y } = place?.publicInformation?.address?.location ?? {};
  return x && y ? { latitude: y, longitude: x } : undefined;
}

/** How to get in, one line for each thing to know, in the order in which the practice gives them. */
export const practicalInformation = (place?: Place): string[] =>
  Object.entries(place?.publicInformation?.officeInformation?.officeAccessibility ?? {})
    .filter(([name, value]) => name !== 'meansOfTransport' && value)
    .map(([name, value]) => t(`${name}_new`, { x: value === true ? stringUpperCaseFirst(t('YES')) : value }));
