/*
 * Fills its parent with the primary colour and centres the wordmark above a spinner that has no
 * end of its own. It keeps no state and starts no work, so whoever renders it decides how long it
 * stays.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { colors } from '@/theme/colors';

/** What is seen while the app starts. */
export function SplashScreen(_props: { onAnimationFinish?: () => void; autoPlay?: boolean }) {
  return (
    <View style={styles.page}>
      <ProductWordmark width={180} height={59} />
      <ActivityIndicator size="large" color={colors.trueWhite} accessibilityLabel="Chargement en cours" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 32,
    backgroundColor: colors.primary,
  },
});
