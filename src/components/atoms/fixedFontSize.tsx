import { Platform, type TextProps } from 'react-native';
import type { ComponentType } from 'react';

/**
 * The layouts are drawn for fixed text sizes, so no text follows the system's font-size setting unless it asks to.
 * Function components have no default properties any more: the platform's text view is replaced where everybody takes it from.
 */
export function keepFontSizesFixed() {
  if (Platform.OS === 'web') return;
  const reactNative = require('react-native') as { Text: ComponentType<TextProps> };
  const PlatformText = reactNative.Text;
  const FixedText = (props: TextProps) => <PlatformText allowFontScaling={false} {...props} />;
  FixedText.displayName = 'Text';
  Object.defineProperty(reactNative, 'Text', { configurable: true, enumerable: true, get: () => FixedText });
}
