import type { ReactNode } from 'react';
import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle } from 'react-native';
import { Icon, type IconType } from './Icon';
import { Typography } from './Typography';

export interface TextIconProps {
  iconName?: string;
  iconType?: IconType;
  iconPosition?: 'left' | 'right' | (string & {});
  iconColor?: ColorValue;
  iconSize?: number;
  styleIcon?: StyleProp<TextStyle>;
  styleText?: StyleProp<TextStyle>;
  children?: ReactNode;
}

export function TextIcon({
  iconName,
  iconType = 'FontAwesome',
  iconPosition = 'left',
  iconColor = 'black',
  iconSize = 11,
  styleIcon,
  styleText,
  children,
}: TextIconProps) {
  const icon = (margin: TextStyle) => (
    <Icon
      name={iconName}
      type={iconType}
      color={iconColor}
      size={iconSize}
      style={[{ marginHorizontal: 1 }, margin, styleIcon]}
    />
  );
  return (
    <View style={styles.row}>
      {iconPosition === 'left' ? icon({ marginRight: 1 }) : null}
      <Typography style={[styles.text, styleText]}>{children}</Typography>
      {iconPosition === 'right' ? icon({ marginLeft: 1 }) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { paddingVertical: 3, flexShrink: 1 },
});
