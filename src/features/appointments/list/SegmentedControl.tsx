import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';

interface SegmentedControlProps {
  titles: readonly string[];
  index: number;
  onPress: (index: number) => void;
}

/** The titles on one bar; a pill slides under the chosen one. */
export const SegmentedControl = ({ titles, index, onPress }: SegmentedControlProps) => (
  <View accessibilityRole="tablist" style={styles.row}>
    <View style={styles.bar}>
      <Animated.View
        style={[
          styles.pill,
          {
            width: `${100 / titles.length}%`,
            transform: [{ translateX: `${100 * index}%` }],
            transitionProperty: 'transform',
            transitionDuration: 200,
          },
        ]}
      />
    </View>
    {titles.map((title, position) => (
      <TouchableOpacity
        key={title}
        accessibilityRole="tab"
        aria-selected={position === index}
        style={styles.tab}
        onPress={() => onPress(position)}
      >
        <Typography
          fontSize={14}
          fontFamily={fonts.semiBold}
          color={position === index ? colors.trueWhite : colors.textGray}
        >
          {title}
        </Typography>
      </TouchableOpacity>
    ))}
  </View>
);

const HEIGHT = 32;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: TOUCH_TARGET, marginHorizontal: 16 },
  // Lower than what a finger needs.
  bar: {
    position: 'absolute',
    top: (TOUCH_TARGET - HEIGHT) / 2,
    left: 0,
    right: 0,
    height: HEIGHT,
    borderRadius: HEIGHT / 2,
    backgroundColor: colors.background,
    overflow: 'hidden',
  },
  pill: { height: '100%', borderRadius: HEIGHT / 2, backgroundColor: colors.primary },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
