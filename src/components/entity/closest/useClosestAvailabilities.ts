import { useCallback, useEffect, useRef, useState } from 'react';
import type { ViewToken } from 'react-native';
import { asyncActions } from '@core/serial/asyncActions';
import { useAppDispatch } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { getNowDateUTC } from '@/services/dates';
import { patActions } from '@/store/resourceActions';
import { closestKey, closestQuery, type ClosestAnswer } from './closestAvailability';

/** Cards that are scrolled past are not asked about. */
const RESTING_TIME = 200;

type Answers = Record<string, ClosestAnswer | null>;

/** Asks for the first free slot of each card once it has come to rest on the screen. */
export function useClosestAvailabilities() {
  const dispatch = useAppDispatch();
  const [answers, setAnswers] = useState<Answers>({});
  const asked = useRef(new Set<string>());
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const ask = useCallback(
    async (card: CardHcd) => {
      const query = closestQuery(card);
      const key = query && closestKey(query);
      if (key === undefined || asked.current.has(key)) return;
      asked.current.add(key);
      const action = patActions.availabilityClosestActions.getList({ ...query, from: getNowDateUTC() });
      const answer = await asyncActions<ClosestAnswer>(dispatch, action).catch(() => null);
      // A card that comes back into view asks again after a failure.
      if (!answer) asked.current.delete(key);
      setAnswers((known) => ({ ...known, [key]: answer }));
    },
    [dispatch],
  );

  const onViewableItemsChanged = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<CardHcd>[] }) => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        for (const { item } of viewableItems) void ask(item);
      }, RESTING_TIME);
    },
    [ask],
  );

  const answerOf = (card: CardHcd) => {
    const query = closestQuery(card);
    return query && answers[closestKey(query)];
  };
  return { answers, answerOf, ask, onViewableItemsChanged };
}
