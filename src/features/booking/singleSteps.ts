import { t } from '@/services/translation';
import type { TunnelStep } from '@/store/slices/tunnel';

/** Steps that only some bookings have; the others are the tables of the tunnel's slice. */
export const instructionStep: TunnelStep = { name: 'instructions' };
export const cardStep: TunnelStep = { name: 'card' };
export const bookSerieStep: TunnelStep = {
  name: 'book-serie',
  withHeader: false,
  shouldPopOnBack: true,
  lockTunnel: true,
  title: t('BOOK_BATCH_PAGE_TITLE'),
};
