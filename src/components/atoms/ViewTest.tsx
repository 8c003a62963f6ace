// The app doesn't use this file: its components take a testID themselves.
import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

export interface ViewTestProps {
  testID?: string;
  styles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function ViewTest({ testID, styles, children }: ViewTestProps) {
  return (
    <View testID={testID} style={styles}>
      {children}
    </View>
  );
}
