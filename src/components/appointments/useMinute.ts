import { useEffect, useState } from 'react';

const MINUTE = 60_000;

/** The time, anew with each minute: "5 min" must not stay so on an open screen. */
export function useMinute(): number {
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    const timer = setTimeout(() => setNow(Date.now()), MINUTE - (now % MINUTE) + 100);
    return () => clearTimeout(timer);
  }, [now]);
  return now;
}
