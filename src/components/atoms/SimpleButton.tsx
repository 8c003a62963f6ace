import { TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { Text } from './Text';

export interface SimpleButtonProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A bare text to press, which reports nothing. */
export function SimpleButton({ testID, style, onPress, text, textStyle }: SimpleButtonProps) {
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={text}
      style={style}
      onPress={onPress}
    >
      <Text center style={[{ color: colors.white, fontSize: sizes.font }, textStyle]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}
