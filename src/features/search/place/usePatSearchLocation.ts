/*
 * Searches municipalities for a text and tells how that ended. The places are read from the store,
 * while the ending is kept in local state together with its text, so a caller can recognise an
 * answer to an older text.
 */
import { useState } from 'react';
import { addressesActions } from '@core/addresses/addressesActions';
import type { Place } from '@core/addresses/place';
import type { AnyRecord, RequestFailure } from '@core/types';
import { useAppDispatch, useAppSelector } from '@/hooks/store';

/** How the newest search ended, and for which text. */
export interface PlaceAnswer {
  text: string;
  isEmpty?: boolean;
  failure?: RequestFailure;
}

/** The municipalities that a typed text may mean. */
export function usePatSearchLocation(options: AnyRecord) {
  const dispatch = useAppDispatch();
  const places = useAppSelector(({ addresses }) => addresses.items);
  // Undefined until a first search has ended. A newer search leaves it unchanged while it runs.
  const [answer, setAnswer] = useState<PlaceAnswer>();

  // `options` are spread last, so a caller's `type` would replace the municipality.
  const search = (text: string) =>
    void dispatch({
      ...addressesActions.search(text, { type: 'municipality', ...options }),
      onSuccess: (found: Place[]) => setAnswer({ text, isEmpty: found.length === 0 }),
      onError: (failure: RequestFailure) => setAnswer({ text, failure }),
    });

  return { places, answer, search };
}
