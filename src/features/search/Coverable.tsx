import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

interface CoverableProps {
  /** Something lies over it: nobody reaches it meanwhile, by keyboard or by reader, and it keeps its place. */
  isCovered: boolean;
  children: ReactNode;
}

export const Coverable = ({ isCovered, children }: CoverableProps) => (
  <View aria-hidden={isCovered} style={[styles.content, isCovered && styles.covered]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  content: { flex: 1 },
  covered: Platform.select({ web: { visibility: 'hidden' } as object, default: {} }),
});
