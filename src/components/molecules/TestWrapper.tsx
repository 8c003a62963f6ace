// The app doesn't use this file: its components take a testID themselves.
import type { ReactNode } from 'react';
import { View } from 'react-native';

export function TestWrapper({ testID, children }: { testID?: string; children?: ReactNode }) {
  return testID ? <View testID={testID}>{children}</View> : children;
}
