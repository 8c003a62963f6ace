/*
 * Fills the calendar's place before its first page, one row a day.
 */
import { StyleSheet, View } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { DAYS_AT_ONCE } from './calendarPage';

export const SkeletonCalendarAvailabilities = () => (
  <SkeletonGroup accessibilityLabel="Chargement en cours" style={styles.rows}>
    {Array.from({ length: DAYS_AT_ONCE }, (_, row) => (
      <View key={row} style={styles.row}>
        <Skeleton width={40} height={30} />
        {Array.from({ length: 4 }, (__, slot) => (
          <Skeleton key={slot} width={56} height={30} radius={15} />
        ))}
      </View>
    ))}
  </SkeletonGroup>
);

/**
 * Five rows of 40 and four gaps of 4 make 216, the same as a filled grid at its minimum height, so
 * the content hardly jumps.
 */
const styles = StyleSheet.create({
  rows: { gap: 4, paddingHorizontal: 12 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 40 },
});
