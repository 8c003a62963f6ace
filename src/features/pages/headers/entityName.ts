import type { CardHcd } from '@/models/CardHcd';

export const entityName = (card: CardHcd, isCenter: boolean): string =>
  (isCenter ? card.getName() || card.center.name : card.professional.getName()) || '';
