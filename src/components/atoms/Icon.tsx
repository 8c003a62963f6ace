import { memo, Suspense, type ComponentType, type ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { TOUCH_TARGET } from '@/theme/metrics';
import { iconFonts } from './iconFonts';
import { iconLabel } from './iconLabels';
import { TouchableOpacity } from './TouchableOpacity';

interface GlyphProps {
  name?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
  'aria-hidden'?: boolean;
}

const glyphs = iconFonts as unknown as Record<string, ComponentType<GlyphProps> | undefined>;

export type IconType = keyof typeof iconFonts;

export interface IconProps {
  /** The glyph's name in the chosen font. */
  name?: string;
  /** Any text outside the nine fonts draws no glyph. */
  type?: IconType | (string & {});
  color?: ColorValue;
  size?: number;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  pressContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
}

const PADDING = 5;

export const Icon = memo(function Icon({
  name,
  type = 'Ionicons',
  color,
  size,
  style,
  onPress,
  pressContainerStyle,
  testID,
  accessibilityLabel,
  children,
}: IconProps) {
  const Glyph = glyphs[type];
  const glyphStyle = StyleSheet.flatten([{ color, padding: PADDING }, style]);
  const glyphSize = glyphStyle.fontSize ?? size;

  const icon = (
    <View style={style as StyleProp<ViewStyle>} testID={onPress ? undefined : testID}>
      {Glyph && name ? (
        <Suspense>
          <Glyph aria-hidden name={name} size={glyphSize} style={glyphStyle} />
        </Suspense>
      ) : null}
      {children}
    </View>
  );
  if (typeof onPress !== 'function') return icon;

  return (
    <TouchableOpacity
      onPress={onPress}
      testID={testID}
      style={pressContainerStyle}
      accessibilityLabel={accessibilityLabel ?? iconLabel(name)}
      hitSlop={Math.max(0, (TOUCH_TARGET - (glyphSize ?? 12)) / 2 - PADDING)}
    >
      {icon}
    </TouchableOpacity>
  );
});
