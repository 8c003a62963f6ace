/*
 * Draws five placeholder boxes while a page loads, each group sharing a single highlight among its
 * blocks.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { Skeleton, SkeletonGroup } from './Skeleton';

/**
 * The list is fixed, so its numbers can serve as keys.
 */
const SECTIONS = [0, 1, 2, 3, 4];

/** Has the shape of a page's sections, each a white box with a titled text. */
export const SkeletonSections = () =>
  SECTIONS.map((section) => (
    <SkeletonGroup key={section} style={styles.section}>
      <View style={styles.title}>
        <Skeleton width={20} height={20} radius={10} />
        <Skeleton width="45%" height={16} />
      </View>
      <Skeleton width="80%" height={14} style={styles.text} />
    </SkeletonGroup>
  ));

/**
 * The text's left margin of 30 is the round block's 20 plus the gap of 10, which lines it up under
 * the title.
 */
const styles = StyleSheet.create({
  section: { marginBottom: 12, padding: 14, borderRadius: 8, backgroundColor: colors.trueWhite },
  title: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  text: { marginTop: 14, marginLeft: 30 },
});
