import { StyleSheet, type TextStyle } from 'react-native';

const looks = new Map<string, TextStyle>();

/** One style for all texts of a look: a browser compiles each new one, which costs more than the text itself. */
export function lookOf(style: TextStyle): TextStyle {
  const key = JSON.stringify(style);
  const known = looks.get(key);
  if (known) return known;
  const { look } = StyleSheet.create({ look: style });
  looks.set(key, look);
  return look;
}
