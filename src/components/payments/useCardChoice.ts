import { useState } from 'react';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';

/** The card that pays: the one that the patient has chosen or just added, else the account's default one. */
export function useCardChoice(initialCard?: AnyRecord) {
  const defaultCard = useAppSelector(({ users }) => users.item)?.getDefaultCard?.();
  const added = useAppSelector(({ paymentSetupIntents }) => paymentSetupIntents.items[0]);
  const [picked, setPicked] = useState<{ card: AnyRecord; before?: AnyRecord } | undefined>(
    initialCard && { card: initialCard, before: added },
  );

  const isDefaultExpired = defaultCard?.isExpired === true;
  const usable = defaultCard?.id && !isDefaultExpired ? defaultCard : undefined;
  // A card that is added after a choice takes its place.
  const card: AnyRecord | undefined = picked && picked.before === added ? picked.card : (added ?? usable);
  return { card, isDefaultExpired, pick: (choice: AnyRecord) => setPicked({ card: choice, before: added }) };
}
