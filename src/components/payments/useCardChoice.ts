import { useState } from 'react';
import type { AnyRecord } from '@core/types';
import { useAppSelector } from '@/hooks/store';

/** The card that pays: the one that the patient has chosen or just added, else the account's default one. */
export function useCardChoice(initialCard?: AnyRecord) {
  const account = useAppSelector(({ users }) => users.item);
  const defaultCard = account?.getDefaultCard?.();
  const addedCards = useAppSelector(({ paymentSetupIntents }) => paymentSetupIntents.items);
  const [added] = addedCards;
  const [picked, setPicked] = useState<{ card: AnyRecord; before?: AnyRecord } | undefined>(
    initialCard && { card: initialCard, before: added },
  );

  const isDefaultExpired = defaultCard?.isExpired === true;
  const usable = defaultCard?.id && !isDefaultExpired ? defaultCard : undefined;
  // The account may have lost the chosen card meanwhile.
  const isThere = [...(account?.getCards?.() ?? []), ...addedCards].some(({ id }) => id === picked?.card.id);
  // A card that is added after a choice takes its place.
  const isChosen = picked && isThere && picked.before === added;
  const card: AnyRecord | undefined = isChosen ? picked.card : (added ?? usable);
  return { card, isDefaultExpired, pick: (choice: AnyRecord) => setPicked({ card: choice, before: added }) };
}
