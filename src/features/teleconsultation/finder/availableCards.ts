import type { CardHcd } from '@/models/CardHcd';
import type { SpecialityRecord } from '@/models/records';

/** The patient's own doctor comes first, whatever speciality is chosen. */
export function availableCards(
  cards: readonly CardHcd[],
  referringCpsId?: string,
  speciality?: SpecialityRecord,
): CardHcd[] {
  const own = referringCpsId && cards.find(({ professional }) => professional.cpsId === referringCpsId);
  const others = cards.filter(
    (card) =>
      card !== own && (!speciality || card.professional.speciality?.shortName === speciality.shortName),
  );
  return own ? [own, ...others] : others;
}
