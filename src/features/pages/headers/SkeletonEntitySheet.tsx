import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/components/molecules/Skeleton';
import { colors } from '@/theme/colors';
import { PagePanel } from '../PagePanel';

const SECTIONS = [0, 1, 2, 3, 4];

/** Has the shape of the page that is on its way. */
export const SkeletonEntitySheet = () => (
  <View accessible accessibilityLabel="Chargement en cours" aria-busy style={styles.page}>
    <View style={styles.header}>
      <Skeleton width={80} height={80} radius={40} style={styles.onGradient} />
      <Skeleton width={200} height={22} style={styles.onGradient} />
      <Skeleton width={120} height={14} style={styles.onGradient} />
    </View>
    <PagePanel>
      {SECTIONS.map((section) => (
        <View key={section} style={styles.section}>
          <View style={styles.title}>
            <Skeleton width={20} height={20} radius={10} />
            <Skeleton width="45%" height={16} />
          </View>
          <Skeleton width="80%" height={14} style={styles.text} />
        </View>
      ))}
    </PagePanel>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { alignItems: 'center', gap: 12, paddingBottom: 24 },
  onGradient: { backgroundColor: 'rgba(255,255,255,0.35)' },
  section: { marginBottom: 12, padding: 14, borderRadius: 8, backgroundColor: colors.trueWhite },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { marginTop: 14, marginLeft: 30 },
});
