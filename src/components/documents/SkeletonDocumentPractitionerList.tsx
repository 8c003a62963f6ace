import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { sheetCard } from './sheetCard';

const rows = Array.from({ length: 7 }, (_row, index) => index);

export const SkeletonDocumentPractitionerList = () => (
  <SkeletonGroup accessibilityLabel="Chargement en cours" style={styles.list}>
    {rows.map((row) => (
      <View key={row} style={[sheetCard, styles.row]}>
        <Skeleton width={52} height={52} radius={26} />
        <Skeleton width={100} height={30} />
        <Skeleton width={100} height={20} />
      </View>
    ))}
  </SkeletonGroup>
);

const styles = StyleSheet.create({
  list: { flex: 1, overflow: 'hidden', gap: 10, paddingHorizontal: 20, paddingVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
});
