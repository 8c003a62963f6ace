import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/atoms/Icon';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { colors } from '@/theme/colors';
import { screenHeight, screenWidth } from '@/theme/metrics';

const DISC = screenWidth / 4;

/** Holds the sheet's place until the drug is there. */
export const SkeletonMedicationDetails = () => (
  <SkeletonGroup style={[styles.page, { paddingTop: useSafeAreaInsets().top + 15 }]}>
    <View style={styles.band}>
      <Skeleton width={DISC} height={DISC} radius={DISC / 2} style={styles.block} />
      <Skeleton width={screenWidth / 2} height={DISC} radius={15} style={styles.block} />
    </View>
    <View style={styles.band}>
      <Skeleton width={screenWidth * 0.7} height={80} radius={15} style={styles.block} />
      <Icon name="arrow-down" size={30} color={colors.trueWhite} />
    </View>
    <Skeleton width={screenWidth - 100} height={screenHeight / 2} radius={15} style={styles.block} />
  </SkeletonGroup>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 24, backgroundColor: colors.trueWhite },
  band: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 16 },
  block: { opacity: 0.6 },
});
