/*
 * Draws one tab bar entry as a column: a picture, then the caller's children, then a one-line
 * label. A single colour is worked out first and goes to both the picture and the label, so the
 * two match. It keeps no state and handles no press; the caller says whether the entry is current.
 */
import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { Icon, type IconType } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export interface TabBarItemWithTextProps {
  /** Drawn between the icon and the label. */
  children?: ReactNode;
  iconName?: string;
  iconType?: IconType;
  iconColor?: string;
  iconSize?: number;
  iconText?: string;
  isCurrent?: boolean;
  /** Drawn in place of the icon font's glyph. */
  CustomIcon?: ComponentType<{ width: number; height: number; style: StyleProp<TextStyle> }>;
}

export function TabBarItemWithText({
  children,
  iconName,
  iconType,
  iconColor,
  iconSize = 32,
  iconText,
  isCurrent,
  CustomIcon,
}: TabBarItemWithTextProps) {
  // An explicit iconColor wins even over the current state: '#000' with isCurrent true stays
  // '#000', and colors.cta applies only when iconColor is null or undefined.
  const color = iconColor ?? (isCurrent ? colors.cta : colors.mainGrey);
  return (
    <View style={styles.column}>
      {CustomIcon ? (
        <CustomIcon width={iconSize} height={iconSize} style={{ color }} />
      ) : (
        <Icon name={iconName} type={iconType} size={iconSize} color={color} style={styles.icon} />
      )}
      {children}
      <Text numberOfLines={1} style={[styles.label, { color }]}>
        {iconText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexShrink: 1, minHeight: 50, alignItems: 'center', justifyContent: 'flex-end' },
  icon: { padding: 0 },
  label: { fontFamily: fonts.regular, fontSize: 10 },
});
