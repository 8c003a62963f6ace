import { useEffect, useState } from 'react';
import { getSecondsBeforeNextMinute } from '@/services/dates';

/** The time, anew with each minute: "5 min" must not stay so on an open screen. */
export function useMinute(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setTimeout(() => setNow(Date.now()), (getSecondsBeforeNextMinute() + 1) * 1000);
    return () => clearTimeout(timer);
  }, [now]);
  return now;
}
