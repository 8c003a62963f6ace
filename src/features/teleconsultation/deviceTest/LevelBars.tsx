import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { colors } from '@/theme/colors';

const bars = Array.from({ length: 17 }, (_, index) => index);

const Bars = ({ color, width }: { color: string; width: number | '100%' }) => (
  <View style={[styles.bars, { width }]}>
    {bars.map((bar) => (
      <View key={bar} style={[styles.bar, { backgroundColor: color }]} />
    ))}
  </View>
);

/** A row of grey bars, which are coloured up to the level's width in points. */
export function LevelBars({ level }: { level: SharedValue<number> }) {
  const [width, setWidth] = useState(0);
  const coloured = useAnimatedStyle(() => ({ width: level.get() }));
  return (
    <View
      role="img"
      accessibilityLabel="Niveau du micro"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.strip}
    >
      <Bars color={colors.lightGrey} width="100%" />
      <Animated.View style={[styles.coloured, coloured]}>
        <Bars color={colors.primary} width={width} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 45, overflow: 'hidden' },
  coloured: { position: 'absolute', top: 0, bottom: 0, left: 0, overflow: 'hidden' },
  bars: { height: 45, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  bar: { width: 10, height: 40, borderRadius: 5 },
});
