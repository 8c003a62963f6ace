import { Linking, Platform } from 'react-native';
import { openMaps, type MapsPlace } from '@/components/entity/page/openMaps';
import { placeAddress, placePosition } from '@/components/entity/page/place';
import type { CardHcd } from '@/models/CardHcd';

/** Where the appointment takes place; nothing when its position isn't known. */
export function directionsPlace(card: CardHcd): MapsPlace | undefined {
  const place = placePosition(card.center) ? card.center : card;
  const position = placePosition(place);
  const address = place.publicInformation?.address?.fullAddress ?? placeAddress(place) ?? '';
  return position && { ...position, address };
}

/** The way to a place; where only a map can be had, the place on it. */
export async function openDirections(place: MapsPlace): Promise<void> {
  const route = `maps://app?daddr=${place.latitude},${place.longitude}`;
  const isOpen = Platform.OS === 'ios' && (await Linking.openURL(route).catch(() => false));
  if (!isOpen) await openMaps(place);
}
