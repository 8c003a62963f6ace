// Only the gallery uses this file.
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface LayoutProps {
  children?: ReactNode;
  /** The first word is the direction, which also decides along which axis the sides are read. */
  options?: string[];
  containerStyle?: StyleProp<ViewStyle>;
  /** Paints the boxes, to see them while drawing a screen. */
  dev?: boolean;
}

function styleOf(word: string, isRow: boolean): ViewStyle {
  switch (word) {
    case 'right':
      return isRow ? { justifyContent: 'flex-end' } : { alignItems: 'flex-end' };
    case 'left':
      return isRow ? { justifyContent: 'flex-start' } : { alignItems: 'flex-start' };
    case 'top':
      return isRow ? { alignItems: 'flex-start' } : { justifyContent: 'flex-start' };
    case 'bottom':
      return isRow ? { alignItems: 'flex-end' } : { justifyContent: 'flex-end' };
    case 'contain':
      return { justifyContent: 'space-around' };
    case 'space':
      return { justifyContent: 'space-between' };
    default:
      return {};
  }
}

export function Layout({ children, options = [], containerStyle, dev }: LayoutProps) {
  const isRow = options[0] === 'row';
  return (
    <View style={[containerStyle, dev && { backgroundColor: 'yellow' }]}>
      <View
        style={[
          {
            flex: 1,
            flexDirection: options[0] === 'column' ? 'column' : 'row',
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: dev ? 'tomato' : 'transparent',
          },
          options.map((word) => styleOf(word, isRow)),
        ]}
      >
        {children}
      </View>
    </View>
  );
}
