/*
 * Picks the bundled picture for a marker by its kind and by whether it is selected; an absent
 * `isSelected` gives the plain one.
 */
import pharmacySelected from './pins/pharmacy-selected.png';
import pharmacy from './pins/pharmacy.png';
import practitionerSelected from './pins/practitioner-selected.png';
import practitioner from './pins/practitioner.png';
import type { MapMarker } from './types';

/**
 * A new kind needs its pair here, or `pinOf` no longer compiles.
 */
const pins = {
  practitioner: { plain: practitioner, selected: practitionerSelected },
  pharmacy: { plain: pharmacy, selected: pharmacySelected },
};

export const pinOf = ({ kind, isSelected }: Pick<MapMarker, 'kind' | 'isSelected'>) =>
  pins[kind][isSelected ? 'selected' : 'plain'];
