import { useEffect, useRef } from 'react';
import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { navigation } from '@/navigation/navigation';
import { TLC_TUNNEL } from '@/navigation/routes';
import { setPractitionerForTlc } from '@/store/slices/globalActions';

const OPENING_DELAY = 250;

/** Gives what makes a practitioner the one of the checklist, and opens it. */
export function useChoosePractitioner() {
  const dispatch = useAppDispatch();
  const opening = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(opening.current), []);
  return (card: CardHcd) => {
    dispatch(setPractitionerForTlc(card));
    clearTimeout(opening.current);
    opening.current = setTimeout(
      () => navigation.navigate(TLC_TUNNEL, { appointment: undefined }),
      OPENING_DELAY,
    );
  };
}
