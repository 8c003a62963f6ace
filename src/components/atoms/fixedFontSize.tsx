import { Platform, type TextInputProps, type TextProps } from 'react-native';
import type { ComponentType } from 'react';

/**
 * The layouts are drawn for fixed text sizes, so no text follows the system's font-size setting unless it asks to, typed
 * text neither. Function components have no default properties any more: the platform's views are replaced where
 * everybody takes them from.
 */
export function keepFontSizesFixed() {
  if (Platform.OS === 'web') return;
  const reactNative = require('react-native') as {
    Text: ComponentType<TextProps>;
    TextInput: ComponentType<TextInputProps> & { State: unknown };
  };
  const { Text, TextInput } = reactNative;
  const fixed = {
    Text: Object.assign((props: TextProps) => <Text allowFontScaling={false} {...props} />, {
      displayName: 'Text',
    }),
    TextInput: Object.assign((props: TextInputProps) => <TextInput allowFontScaling={false} {...props} />, {
      displayName: 'TextInput',
      State: TextInput.State,
    }),
  };
  for (const [name, view] of Object.entries(fixed))
    Object.defineProperty(reactNative, name, { configurable: true, enumerable: true, get: () => view });
}
