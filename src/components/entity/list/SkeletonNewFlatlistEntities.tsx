import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

const Card = () => (
  <View style={styles.card}>
    <View style={styles.row}>
      <Skeleton width={60} height={60} radius={30} />
      <View style={styles.texts}>
        <Skeleton width="80%" height={16} />
        <Skeleton width="60%" height={12} />
        <Skeleton width="40%" height={12} />
      </View>
    </View>
    <View style={[styles.row, styles.times]}>
      <Skeleton width={50} height={30} />
      {[0, 1, 2].map((slot) => (
        <Skeleton key={slot} width={60} height={28} radius={14} />
      ))}
    </View>
  </View>
);

/** Four cards on their way. */
export const SkeletonNewFlatlistEntities = () => (
  <SkeletonGroup accessibilityLabel="Chargement en cours">
    {[0, 1, 2, 3].map((card) => (
      <Card key={card} />
    ))}
  </SkeletonGroup>
);

const styles = StyleSheet.create({
  card: {
    alignSelf: 'center',
    justifyContent: 'space-between',
    width: '95%',
    maxWidth: 600,
    height: 150,
    marginVertical: 10,
    padding: 12,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 8 },
  times: { justifyContent: 'space-between' },
});
