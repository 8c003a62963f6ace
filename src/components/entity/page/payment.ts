import type { PublicInformationRecord } from '@/models/PublicInformation';
import { t } from '@/services/translation';

/** What a page tells of fees and refunds, in this order. Other agreements are not shown. */
export const refundLabels: Readonly<Record<string, string>> = {
  SECTOR1: t('SECTOR1'),
  SECTOR2: t('SECTOR2'),
  SECTOR3: t('SECTOR3'),
  VITAL_CARD: 'Carte Vitale',
  THIRD_PARTY_PAYER: 'Tiers payant',
};

export const paymentLabels: Readonly<Record<string, string>> = {
  CB: 'Carte de crédit',
  CASH: 'Espèces',
  CHECK: 'Chèques',
};

type Price = NonNullable<PublicInformationRecord['pricing']>[number];

const amount = (value?: number | null) => (value === undefined || value === null ? '' : `${value}€`);

export function priceText({ type, price, minPrice, maxPrice }: Price): string {
  if (type === 'CONVENTIONED') return amount(price);
  return maxPrice ? `${minPrice ?? 0} - ${maxPrice}€` : amount(minPrice);
}
