import { useEffect, useState } from 'react';
import { useAppSelector } from '@/hooks/store';

const MINUTE = 60_000;

/** The platform's time, anew with each minute: "5 min" must not stay so on an open screen. */
export function useMinute(): number {
  const offset = useAppSelector(({ serverConfiguration }) => serverConfiguration.timeOffset ?? 0);
  const [time, setTime] = useState(Date.now);
  const now = time - offset;
  useEffect(() => {
    const timer = setTimeout(() => setTime(Date.now()), MINUTE - (now % MINUTE) + 100);
    return () => clearTimeout(timer);
  }, [now]);
  return now;
}
