import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

export interface DemoFlagProps {
  testID?: string;
  styleContainer?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  /** The short form, for a corner of a picture. */
  isForCardHcd?: boolean;
}

/** Marks demonstration data. */
export const DemoFlag = ({ testID, styleContainer, styleText, isForCardHcd = false }: DemoFlagProps) => (
  <View testID={testID} style={[styles.box, isForCardHcd && styles.dot, styleContainer]}>
    <Text
      bold
      white
      accessibilityLabel="Démonstration"
      style={[styles.text, isForCardHcd && styles.letter, styleText]}
    >
      {isForCardHcd ? 'D' : t('DEMO_FLAG')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 75,
    height: 25,
    borderRadius: 7,
    backgroundColor: colors.secondary,
  },
  dot: { position: 'absolute', top: 0, left: 0, zIndex: 1, width: 20, height: 20, borderRadius: 10 },
  text: { fontSize: 16 },
  letter: { fontSize: 11, lineHeight: 20 },
});
