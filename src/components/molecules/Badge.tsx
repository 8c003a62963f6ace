import { useEffect, useState } from 'react';
import {
  Platform,
  StyleSheet,
  Text,
  View,
  type StyleProp,
  type TextStyle,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import Animated from 'react-native-reanimated';
import { ProgressRing, type ProgressRingProps } from '@/components/atoms/ProgressRing';
import { useBounce } from '@/hooks/useBounce';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

export interface BadgeProps extends Pick<ViewProps, 'aria-hidden'> {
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

/** Draws the eye a moment after it came. */
function BouncingView({ style, ...rest }: ViewProps) {
  const bounce = useBounce();
  useEffect(() => {
    const timer = setTimeout(bounce.play, 350);
    return () => clearTimeout(timer);
  }, [bounce.play]);
  return <Animated.View {...rest} style={[style, bounce.style]} />;
}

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
  'aria-hidden': isHidden,
}: BadgeProps) {
  const [known, setKnown] = useState({ visible, appearances: 0 });
  if (known.visible !== visible) {
    setKnown({ visible, appearances: known.appearances + (visible ? 1 : 0) });
  }
  if (visible === false) return null;

  // Long lists are full of badges, and an animated view costs far more than a plain one.
  const Disc = known.appearances > 0 ? BouncingView : View;
  return (
    <Disc
      key={known.appearances}
      aria-hidden={isHidden}
      style={[
        styles.disc,
        style,
        size ? { width: size, height: size, borderRadius: size / 2 } : null,
        color ? { backgroundColor: namedColors[color] ?? color } : null,
      ]}
    >
      {animate ? <ProgressRing size={size ?? DEFAULT_SIZE} thickness={2} {...animatedOptions} /> : null}
      <Text style={[styles.text, bold && { fontFamily: fonts.bold }, styleText]}>{value}</Text>
    </Disc>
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
