/*
 * Stands in for a list while it loads, with six placeholder bars when full and otherwise three, as
 * many as one page of the carousel holds.
 */
import { StyleSheet } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';

export const SkeletonFlatlistEntities = ({ full = false }: { full?: boolean }) => (
  <SkeletonGroup accessibilityLabel="Chargement en cours" style={styles.rows}>
    {Array.from({ length: full ? 6 : 3 }, (_, row) => (
      <Skeleton key={row} width="100%" height={80} radius={8} />
    ))}
  </SkeletonGroup>
);

const styles = StyleSheet.create({ rows: { gap: 10, padding: 10 } });
