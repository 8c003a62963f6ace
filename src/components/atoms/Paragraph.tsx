import { StyleSheet } from 'react-native';
import { Text, type TextProps } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** A sentence or more, centred, in a size for reading. */
export const Paragraph = ({ style, ...rest }: TextProps) => (
  <Text center {...rest} style={[styles.text, rest.red && styles.red, style]} />
);

const styles = StyleSheet.create({
  text: { fontSize: normalize(12), lineHeight: normalize(19), color: colors.txtBlack },
  red: { color: colors.redInvalid },
});
