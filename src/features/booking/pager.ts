import { PatAppointmentTunnelScrollView } from '@/services/handles';

type Pager = typeof PatAppointmentTunnelScrollView.current;

/** The steps' timers outlive the screen, and must then find no pager. */
export function bindPager(pager: Pager) {
  PatAppointmentTunnelScrollView.current = pager;
  return () => {
    if (PatAppointmentTunnelScrollView.current === pager) PatAppointmentTunnelScrollView.current = null;
  };
}

export const turnToPageAt = (x: number): void =>
  PatAppointmentTunnelScrollView.current?.scrollTo({ x, y: 0, animated: true });

/** A new page needs a moment to be there before the pager can go to it. */
export function turnToLastPage({ delay = 223, isAnimated = true } = {}): void {
  setTimeout(() => PatAppointmentTunnelScrollView.current?.scrollToEnd({ animated: isAnimated }), delay);
}
