import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { SkeletonSections } from '@/components/molecules/SkeletonSections';
import { colors } from '@/theme/colors';

/** The appointment's page while it is on its way. */
export const SkeletonAppointment = () => (
  <View accessible accessibilityLabel="Chargement en cours" style={styles.page}>
    <SkeletonGroup style={[styles.card, styles.row]}>
      <Skeleton width={50} height={50} radius={25} />
      <View style={styles.texts}>
        <Skeleton width="80%" height={14} />
        <Skeleton width="55%" height={12} />
      </View>
      <Skeleton width="28%" height={70} radius={8} />
    </SkeletonGroup>
    <View style={styles.row}>
      <Skeleton width="38%" height={40} radius={20} />
      <Skeleton width="56%" height={40} radius={20} />
    </View>
    <View>
      <SkeletonSections />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 16 },
  card: { padding: 14, borderRadius: 8, backgroundColor: colors.trueWhite },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 8 },
});
