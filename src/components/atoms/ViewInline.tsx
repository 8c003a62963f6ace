// Only the gallery uses this file.
import { View, type ViewProps } from 'react-native';

export function ViewInline({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  return <View style={[{ flexDirection: 'row' }, style]}>{children}</View>;
}
