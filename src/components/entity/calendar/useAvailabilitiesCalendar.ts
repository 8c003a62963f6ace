/*
 * Reads a card's free slots page by page and holds the page on show. A read replaces start, page
 * and number together, and only when it succeeds, so a failure leaves the old page in place.
 * Turning, and coming back to the app, are both ignored while a read is running.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { AnyRecord } from '@core/types';
import { readList } from '@/services/readList';
import { useAppDispatch } from '@/hooks/store';
import { useReturn } from '@/hooks/useReturn';
import type { CardHcd } from '@/models/CardHcd';
import type { AvailabilityDay } from '@/models/records';
import { dayjs } from '@/services/dates/dayjs';
import { patActions } from '@/store/resourceActions';
import { firstDayOf } from '../card/firstDay';
import {
  dayOfSlot,
  DAYS_AT_ONCE,
  fillPage,
  firstPage,
  neighbourPage,
  type CalendarPage,
  type PageStart,
} from './calendarPage';

/** The free slots of a card, some days at a time from the first one that is free. */
export function useAvailabilitiesCalendar(card: CardHcd) {
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState<{ start?: PageStart; page?: CalendarPage; number: number }>({
    number: 0,
  });
  const [failure, setFailure] = useState<AnyRecord>();
  const [isLoading, setLoading] = useState(true);
  // A ref, because two presses within one render must both see it; state would still have its old
  // value at the second.
  const isRunning = useRef(false);

  /** A page counts once it shows, so that its number and its days can't drift apart. */
  const read = (wanted: PageStart, number: number) => {
    const query = {
      centerId: card.center.id,
      practitionerId: card.professional.practitionerId,
      from: wanted.from,
      nbDays: DAYS_AT_ONCE,
    };
    isRunning.current = true;
    return readList(dispatch, patActions.availabilitiesActions.getList(query))
      .then(
        (days) => {
          setShown({ start: wanted, page: fillPage(wanted.day, days as AvailabilityDay[], card), number });
          setFailure(undefined);
        },
        (problem: AnyRecord) => setFailure(problem),
      )
      .finally(() => {
        isRunning.current = false;
        setLoading(false);
      });
  };

  const begin = () => {
    const day = firstDayOf(card);
    const slot = day?.availabilities[0];
    // The day comes from `dayOfSlot`, as in `fillPage`, so that the first slot falls in the first
    // row. A day without slots starts the page by its id instead.
    if (slot) return read(firstPage(slot.startDateTime, dayOfSlot(slot, card)), 0);
    return day ? read(firstPage(day.id), 0) : undefined;
  };
  const beginAtOnce = useEffectEvent(() => void begin());
  // Runs once per mount; a later change of `card` starts no read by itself.
  useEffect(() => beginAtOnce(), []);

  /** The days after the shown ones (1) or before them (-1). */
  const turn = (step: 1 | -1) => {
    const { page, number } = shown;
    if (isRunning.current || !page || number + step < 0) return;
    setLoading(true);
    void read(neighbourPage(page, step), number + step);
  };
  // Meanwhile times have passed, or been taken.
  useReturn(() => {
    const { start, number } = shown;
    const now = dayjs.utc().format();
    if (isRunning.current) return;
    // Both are UTC texts of one format, so `<` follows time. A start of 07:30 is replaced by the
    // present at 10:00, while a start that lies ahead is read again as it was. The page keeps its
    // number.
    if (start) void read(start.from < now ? firstPage(now) : start, number);
    else void begin();
  });
  const retry = () => {
    // With no page on show, this brings back the skeleton during the new read.
    setFailure(undefined);
    void begin();
  };
  return { ...shown, isLoading, failure, turn, retry };
}
