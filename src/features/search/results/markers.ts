import { placePosition } from '@/components/entity/page/place';
import type { CardHcd } from '@/models/CardHcd';
import type { MapMarker } from '@/platform/map/types';

interface MarkerOptions {
  isSelected?: boolean;
  withoutCallout?: boolean;
}

/** The marker of a result. One that nobody can place has none: it would stand in the ocean, at 0, 0. */
export function markerOf(
  card: CardHcd,
  { isSelected = false, withoutCallout = false }: MarkerOptions = {},
): MapMarker | undefined {
  const position = placePosition(card);
  if (!card.id || !position) return undefined;
  const title = card.getName() || card.center.name || '';
  const description = card.getSpecialityName() || card.center.speciality?.name || '';
  return {
    ...position,
    id: `map-marker-${card.id}`,
    kind: card.isPharmacy() ? 'pharmacy' : 'practitioner',
    isSelected,
    label: [title, description].filter(Boolean).join(', '),
    callout: withoutCallout ? undefined : { title, description },
  };
}
