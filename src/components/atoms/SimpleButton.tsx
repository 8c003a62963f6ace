// Only the gallery uses this file.
import { TouchableOpacity, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { Text } from './Text';
import { useSinglePress } from './useSinglePress';

export interface SimpleButtonProps {
  testID?: string;
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** A bare text to press, which reports nothing. */
export function SimpleButton({ testID, style, onPress, text, textStyle }: SimpleButtonProps) {
  const handlePress = useSinglePress(onPress);
  return (
    <TouchableOpacity
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={text}
      style={style}
      onPress={() => handlePress()}
    >
      <Text center style={[{ color: colors.white, fontSize: sizes.font }, textStyle]}>
        {text}
      </Text>
    </TouchableOpacity>
  );
}
