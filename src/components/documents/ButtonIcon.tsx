import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { css } from '@/theme/styles';

export interface ButtonIconProps {
  text?: string;
  onPress?: () => void;
  iconName?: string;
  iconType?: IconProps['type'];
  iconSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** A round button over the screen's lower right corner. */
  floating?: boolean;
  testID?: string;
  accessibilityLabel?: string;
  children?: ReactNode;
}

export const ButtonIcon = ({
  text,
  onPress,
  iconName = 'plus',
  iconType = 'AntDesign',
  iconSize,
  containerStyle,
  iconStyle,
  textStyle,
  floating = false,
  testID,
  accessibilityLabel = text,
  children,
}: ButtonIconProps) => (
  <TouchableOpacity
    testID={testID}
    accessibilityLabel={accessibilityLabel}
    onPress={onPress}
    style={[styles.row, floating && styles.floating, containerStyle]}
  >
    {children}
    <Icon
      type={iconType}
      name={iconName}
      size={iconSize ?? (floating ? 35 : undefined)}
      color={floating ? colors.trueWhite : undefined}
      style={iconStyle}
    />
    {text ? <Text style={[styles.text, textStyle]}>{text}</Text> : null}
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  floating: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    width: 60,
    height: 60,
    borderRadius: 30,
    backgroundColor: colors.secondary,
    ...css.shadows.floattingBlock,
  },
  text: { fontFamily: fonts.italic, color: 'black' },
});
