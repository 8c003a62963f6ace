import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { colorScale } from '@/theme/designTokens';
import { formsV2 } from '@/theme/formStyles';

/** A phone's browser zooms into a text field whose letters are smaller, and stays there. */
const browserSize: TextStyle = Platform.OS === 'web' ? { fontSize: 16 } : {};

export const fieldText = StyleSheet.flatten<TextStyle>([formsV2.textLabel, browserSize]);
/** The lightest grey of the theme that tired eyes still read on white. */
export const fieldPlaceholder = StyleSheet.flatten<TextStyle>([
  formsV2.textPlaceholder,
  browserSize,
  { color: colorScale.trueGrey[500] },
]);

/** The frame shows the focus. Browsers draw a ring of their own unless its style is given too. */
export const noRing: TextStyle = { outlineStyle: 'solid', outlineWidth: 0 };
