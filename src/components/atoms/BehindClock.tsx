import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { colors } from '@/theme/colors';

/** On a page without a header, what scrolls up would lie under the phone's white clock. */
export function BehindClock() {
  const { top } = useSafeAreaInsets();
  if (!top) return null;
  return (
    <LinearGradient
      {...colors.gradientHeader}
      pointerEvents="none"
      style={{ position: 'absolute', top: 0, left: 0, right: 0, height: top }}
    />
  );
}
