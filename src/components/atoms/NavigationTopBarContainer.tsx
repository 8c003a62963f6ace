// Only the gallery uses this file.
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { colors } from '@/theme/colors';

export function NavigationTopBarContainer() {
  return (
    <LinearGradient
      {...colors.gradientHeader}
      style={{ flex: 1, flexDirection: 'row', zIndex: 100, opacity: 1, backgroundColor: colors.background }}
    />
  );
}
