import type { CardHcd } from '@/models/CardHcd';
import { capitalizeHyphenedName } from '@/services/strings';

/** Unless the speciality says otherwise. */
export const hcdIsDoctor = (card: CardHcd): boolean => !card.professional.speciality?.isParamedical;

/** The name that questions and titles put into their sentence, the last name as the platform writes it. */
export function hcdGetName(card: CardHcd, withTitle = true): string | undefined {
  const type = card.type?.toLowerCase();
  if (type === 'center') return card.center.name ?? '';
  if (type !== 'practitioner') return undefined;
  const { firstName, lastName } = card.professional;
  const title = withTitle && hcdIsDoctor(card) ? 'Dr.' : '';
  return `${title} ${capitalizeHyphenedName(firstName) ?? ''} ${lastName ?? ''}`;
}
