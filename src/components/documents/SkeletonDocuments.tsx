import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';

const rows = [0, 1, 2, 3];
const columns = [0, 1];

const CardPlaceholder = () => (
  <View style={styles.card}>
    <Skeleton width={160} height={80} />
    <Skeleton width={100} height={16} />
    <Skeleton width={160} height={10} />
    <View style={styles.line}>
      <Skeleton width={10} height={10} radius={5} />
      <Skeleton width={100} height={10} />
      <Skeleton width={10} height={10} radius={5} />
      <Skeleton width={10} height={10} radius={5} />
    </View>
  </View>
);

export const SkeletonDocuments = ({ hasHeader = true }: { hasHeader?: boolean }) => (
  <SkeletonGroup accessibilityLabel="Chargement en cours" style={styles.view}>
    {hasHeader ? (
      <View style={styles.chips}>
        <Skeleton width={100} height={30} radius={15} />
        <Skeleton width={100} height={30} radius={15} />
      </View>
    ) : null}
    {rows.map((row) => (
      <View key={row} style={styles.row}>
        {columns.map((column) => (
          <CardPlaceholder key={column} />
        ))}
      </View>
    ))}
  </SkeletonGroup>
);

const styles = StyleSheet.create({
  view: { flexShrink: 1, gap: 15, overflow: 'hidden' },
  chips: { flexDirection: 'row', gap: 10, paddingHorizontal: 20, paddingTop: 13 },
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  card: { width: 160, height: 160, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
