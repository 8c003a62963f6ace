import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { colors } from '@/theme/colors';

/** Some pictures are drawn for coloured screens, and would be lost on a white card. */
export const OnTint = ({ children }: { children: ReactNode }) => (
  <LinearGradient {...colors.gradientHeader} style={styles.tint}>
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({ tint: { flex: 1, padding: 6, borderRadius: 10 } });
