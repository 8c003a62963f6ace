import { StyleSheet } from 'react-native';
import { Skeleton, SkeletonGroup } from '@/components/molecules/Skeleton';
import { colors } from '@/theme/colors';
import { screenWidth } from '@/theme/metrics';

const OWN_PICTURE = screenWidth / 3.6;

/** The shape of a call, with the patient's own picture in its corner. */
export const SkeletonSharedTeleconsultation = () => (
  <SkeletonGroup style={styles.page} accessibilityLabel="Chargement en cours" role="progressbar">
    <Skeleton width="100%" height="100%" radius={0} />
    <Skeleton width={OWN_PICTURE} height={OWN_PICTURE} radius={15} style={styles.own} />
  </SkeletonGroup>
);

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: colors.trueWhite },
  own: { position: 'absolute', left: 14, bottom: 90, backgroundColor: colors.separator },
});
