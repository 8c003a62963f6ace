import { StyleSheet } from 'react-native';
import { Text, type TextProps } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';

/** French puts a space before these marks, where no line may end. */
const keepMarks = (text: string) => text.replace(/ (?=[!?:;»])/g, '\u00a0');

/** A sentence or more, centred, in a size for reading. */
export const Paragraph = ({ style, children, ...rest }: TextProps) => (
  <Text center {...rest} style={[styles.text, rest.red && styles.red, style]}>
    {typeof children === 'string' ? keepMarks(children) : children}
  </Text>
);

const styles = StyleSheet.create({
  text: { fontSize: normalize(12), lineHeight: normalize(19), color: colors.txtBlack },
  red: { color: colors.redInvalid },
});
