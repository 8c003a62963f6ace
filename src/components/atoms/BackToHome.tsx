// Only the gallery uses this file.
import { View, type StyleProp, type TextStyle } from 'react-native';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { Text } from './Text';

/**
 * The caller's style comes last and so can override the vertical padding and margin. The press
 * belongs to the text, not to the view around it.
 */
export function BackToHome({ style }: { style?: StyleProp<TextStyle> }) {
  return (
    <View>
      <Text
        white
        center
        onPress={() => navigation.backToHome()}
        style={[{ paddingVertical: 10, marginVertical: 10 }, style]}
      >
        {t('backToHome')}
      </Text>
    </View>
  );
}
