// Only the gallery uses this file.
import { View, type ViewProps } from 'react-native';

export function ViewColumn({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  return <View style={[{ flexDirection: 'column' }, style]}>{children}</View>;
}
