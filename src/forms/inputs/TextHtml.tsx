import { Linking, StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { keepSignsWithWords } from '@/components/atoms/keepSignsWithWords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { parseHtml, type HtmlRun } from './html';

const lookOf = ({ isBold, isItalic, isUnderlined }: HtmlRun): TextStyle => ({
  ...(isBold && { fontFamily: fonts.bold }),
  ...(isItalic && { fontStyle: 'italic' }),
  ...(isUnderlined && { textDecorationLine: 'underline' }),
});

/** A short HTML text as native text. The items of its lists have no bullets. */
export function TextHtml({ children, style }: { children?: unknown; style?: StyleProp<TextStyle> }) {
  const blocks = parseHtml(String(children ?? ''));
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) => (
        <Text key={index} style={[styles.text, style]}>
          {block.map((run, place) => (
            <Text
              key={place}
              style={lookOf(run)}
              accessibilityRole={run.href ? 'link' : undefined}
              onPress={run.href ? () => void Linking.openURL(run.href ?? '') : undefined}
            >
              {keepSignsWithWords(run.text)}
            </Text>
          ))}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 6 },
  text: { fontSize: 14, fontFamily: fonts.regular, color: colors.txtLightGrey },
});
