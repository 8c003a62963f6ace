import { useEffect, useRef } from 'react';
import { Platform, StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { ProgressRing, type ProgressRingProps } from '@/components/atoms/ProgressRing';
import { useBounce } from '@/hooks/useBounce';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

export interface BadgeProps {
  value?: string | number;
  /** The diameter. */
  size?: number;
  /** "green" and "dark" are the theme's own; anything else is used as it stands. */
  color?: string;
  /** False draws nothing; the badge bounces when it comes into view. */
  visible?: boolean;
  /** Draws a turning ring over the badge. */
  animate?: boolean;
  animatedOptions?: Partial<ProgressRingProps>;
  bold?: boolean;
  style?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
}

const DEFAULT_SIZE = 30;
const namedColors: Record<string, string | undefined> = { green: colors.green, dark: colors.black };

export function Badge({
  value,
  size,
  color,
  visible,
  animate,
  animatedOptions,
  bold,
  style,
  styleText,
}: BadgeProps) {
  const bounce = useBounce();
  const wasVisible = useRef(visible);
  useEffect(() => {
    const hasAppeared = wasVisible.current !== visible && visible === true;
    wasVisible.current = visible;
    if (!hasAppeared) return;
    const timer = setTimeout(bounce.play, 350);
    return () => clearTimeout(timer);
  }, [visible, bounce.play]);

  if (visible === false) return null;
  return (
    <Animated.View
      style={[
        styles.disc,
        style,
        size ? { width: size, height: size, borderRadius: size / 2 } : null,
        color ? { backgroundColor: namedColors[color] ?? color } : null,
        bounce.style,
      ]}
    >
      {animate ? <ProgressRing size={size ?? DEFAULT_SIZE} thickness={2} {...animatedOptions} /> : null}
      <Text style={[styles.text, bold && { fontFamily: fonts.bold }, styleText]}>{value}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: DEFAULT_SIZE,
    height: DEFAULT_SIZE,
    borderRadius: DEFAULT_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#cccccc',
  },
  // The nudges put the letters in the middle of the disc, which the phones' own measuring misses.
  text: {
    color: colors.trueWhite,
    textAlign: 'center',
    fontFamily: fonts.regular,
    fontSize: normalize(Platform.OS === 'ios' ? 12 : 9),
    ...Platform.select({ ios: { left: 1 }, android: { top: 2 } }),
  },
});
