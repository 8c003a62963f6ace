import { StyleSheet, View } from 'react-native';
import { Skeleton } from '@/components/molecules/Skeleton';

export const SkeletonFlatlistEntities = ({ full = false }: { full?: boolean }) => (
  <View accessibilityLabel="Chargement en cours" style={styles.rows}>
    {Array.from({ length: full ? 6 : 3 }, (_, row) => (
      <Skeleton key={row} width="100%" height={80} radius={8} />
    ))}
  </View>
);

const styles = StyleSheet.create({ rows: { gap: 10, padding: 10 } });
