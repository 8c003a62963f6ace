import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { Id } from '@core/types';
import { useAppDispatch } from '@/hooks/store';
import type { Appointments } from '@/models/Appointments';
import { patActions } from '@/store/resourceActions';

/**
 * The appointment that a page was opened for: the one it names, else the one that the store held by then. The store has
 * one place for all pages, and an answer for another one may come at any time: the page in front keeps its own, and puts
 * it back for whatever is opened from there.
 */
export function useOpenedAppointment(item?: Appointments | null, itemId?: Id): Appointments | undefined {
  const dispatch = useAppDispatch();
  const held = item?.id ? item : undefined;
  const isFocused = useIsFocused();
  const [last, setLast] = useState(held);
  const id = String(itemId ?? (last ?? held)?.id);

  const own = held && String(held.id) === id ? held : undefined;
  if (own && own !== last) setLast(own);
  const replaced = isFocused && held && !own && last && String(last.id) === id ? last : undefined;
  useEffect(() => {
    if (replaced) dispatch(patActions.appointmentsActions.setItem(replaced));
  }, [dispatch, replaced]);
  return own ?? replaced;
}
