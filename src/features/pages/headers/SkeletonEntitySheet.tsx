import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/components/molecules/Skeleton';
import { SkeletonSections } from '@/components/molecules/SkeletonSections';
import { PagePanel } from '@/components/organisms/PagePanel';

/** Has the shape of the page that is on its way. */
export const SkeletonEntitySheet = () => (
  <View accessible accessibilityLabel="Chargement en cours" aria-busy style={styles.page}>
    <View style={styles.header}>
      <Skeleton width={80} height={80} radius={40} style={styles.onGradient} />
      <Skeleton width={200} height={22} style={styles.onGradient} />
      <Skeleton width={120} height={14} style={styles.onGradient} />
    </View>
    <PagePanel>
      <SkeletonSections />
    </PagePanel>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { alignItems: 'center', gap: 12, paddingBottom: 24 },
  onGradient: { backgroundColor: 'rgba(255,255,255,0.35)' },
});
