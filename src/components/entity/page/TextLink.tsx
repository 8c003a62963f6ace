import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity, type TouchableOpacityProps } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';

export interface TextLinkProps extends Omit<TouchableOpacityProps, 'children' | 'style'> {
  text: string;
  style?: StyleProp<TextStyle>;
}

/** A line of text to press, as high as a finger needs it. */
export const TextLink = ({ text, style, ...rest }: TextLinkProps) => (
  <TouchableOpacity accessibilityRole="link" accessibilityLabel={text} {...rest} style={styles.link}>
    <Text underline style={[styles.text, style]}>
      {text}
    </Text>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: TOUCH_TARGET },
  text: { fontSize: normalize(13), lineHeight: normalize(20), color: colors.primary },
});
