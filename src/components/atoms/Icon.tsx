import AntDesign from '@expo/vector-icons/AntDesign';
import Entypo from '@expo/vector-icons/Entypo';
import FontAwesome from '@expo/vector-icons/FontAwesome';
import FontAwesome5 from '@expo/vector-icons/FontAwesome5';
import Fontisto from '@expo/vector-icons/Fontisto';
import Ionicons from '@expo/vector-icons/Ionicons';
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import MaterialIcons from '@expo/vector-icons/MaterialIcons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import type { ComponentType, ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { TOUCH_TARGET } from '@/theme/metrics';
import { iconLabel } from './iconLabels';
import { TouchableOpacity } from './TouchableOpacity';

interface GlyphProps {
  name?: string;
  size?: number;
  style?: StyleProp<TextStyle>;
}

const iconFonts = {
  Ionicons,
  FontAwesome5,
  FontAwesome,
  MaterialCommunityIcons,
  MaterialIcons,
  AntDesign,
  Fontisto,
  Entypo,
  SimpleLineIcons,
} as unknown as Record<string, ComponentType<GlyphProps> | undefined>;

export type IconType =
  | 'Ionicons'
  | 'FontAwesome5'
  | 'FontAwesome'
  | 'MaterialCommunityIcons'
  | 'MaterialIcons'
  | 'AntDesign'
  | 'Fontisto'
  | 'Entypo'
  | 'SimpleLineIcons';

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

export function Icon({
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
  const Glyph = iconFonts[type];
  const glyphStyle = StyleSheet.flatten([{ color, padding: PADDING }, style]);
  const glyphSize = glyphStyle.fontSize ?? size;

  const icon = (
    <View style={style as StyleProp<ViewStyle>} testID={onPress ? undefined : testID}>
      {Glyph && name ? (
        <View aria-hidden>
          <Glyph name={name} size={glyphSize} style={glyphStyle} />
        </View>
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
}
