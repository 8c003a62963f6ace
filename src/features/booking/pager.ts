import { Dimensions } from 'react-native';
import { PatAppointmentTunnelScrollView } from '@/services/handles';
import { css } from '@/theme/styles';

type Pager = typeof PatAppointmentTunnelScrollView.current;

/** The steps' timers outlive the screen, and must then find no pager. */
export function bindPager(pager: Pager) {
  PatAppointmentTunnelScrollView.current = pager;
  return () => {
    if (PatAppointmentTunnelScrollView.current === pager) PatAppointmentTunnelScrollView.current = null;
  };
}

/** The store counts in widths of the first window. A browser's window changes, and the pages with it. */
export function turnToPageAt(offset: number): void {
  const x = (offset / css.SCREEN_WIDTH) * Dimensions.get('window').width;
  PatAppointmentTunnelScrollView.current?.scrollTo({ x, y: 0, animated: true });
}

/** A new page needs a moment to be there before the pager can go to it. */
export function turnToLastPage({ delay = 223, isAnimated = true } = {}): void {
  setTimeout(() => PatAppointmentTunnelScrollView.current?.scrollToEnd({ animated: isAnimated }), delay);
}
