import { View, type ViewProps } from 'react-native';

/** Fills its parent and centres its children. */
export function ViewCenter({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[{ flex: 1, alignItems: 'center', justifyContent: 'center' }, style]} />;
}
