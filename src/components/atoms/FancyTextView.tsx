// Only the gallery uses this file.
import { Text, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { fonts } from '@/theme/fonts';
import { Icon, type IconType } from './Icon';

export interface FancyTextViewProps {
  text?: string;
  icon?: string;
  iconType?: IconType;
  cardStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** An icon and a text in a centred row. */
export function FancyTextView({ text, icon, iconType, cardStyle, textStyle, iconStyle }: FancyTextViewProps) {
  return (
    <View
      style={[
        { flexDirection: 'row', alignSelf: 'center', alignItems: 'center', paddingRight: 4 },
        cardStyle,
      ]}
    >
      <Icon name={icon} type={iconType} size={16} style={iconStyle} />
      <Text style={[{ fontFamily: fonts.regular }, textStyle]}>{text}</Text>
    </View>
  );
}
