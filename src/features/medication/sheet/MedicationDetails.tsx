import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PosolexLogo } from '@/assets/illustrations/medication/PosolexLogo';
import { BackButton } from '@/components/atoms/BackButton';
import { PagePanel } from '@/components/organisms/PagePanel';
import type { RouteParams } from '@/navigation/routeParams';
import { colors } from '@/theme/colors';
import type { Drug } from '../drugDatabase';
import { PharmacySearchButton } from '../PharmacySearchButton';
import { useDrug } from '../useDrugs';
import { routePicture } from './administrationRoutePictures';
import { MedicationDetailsContent } from './MedicationDetailsContent';
import { MedicationDetailsError } from './MedicationDetailsError';
import { MedicationDetailsHeader } from './MedicationDetailsHeader';
import { MedicationHeader } from './MedicationHeader';
import { SkeletonMedicationDetails } from './SkeletonMedicationDetails';
import { IMG_SIZE_BIG, useMedicationHeaderAnimation } from './useMedicationHeaderAnimation';

/** Of the window. */
const HIGHEST_HEADER = 0.45;

function Sheet({ drug }: { drug: Drug }) {
  // The header lies over the page, which keeps free what it takes at rest: a page that grew shorter with it would jump.
  const [headerHeight, setHeaderHeight] = useState(IMG_SIZE_BIG);
  // Large letters in a small window would leave nothing to read below the drug's name.
  const surplus = Math.max(0, headerHeight - useWindowDimensions().height * HIGHEST_HEADER);
  const [handleScroll, headerStyles] = useMedicationHeaderAnimation(surplus);
  return (
    <View style={styles.page}>
      <Animated.View
        pointerEvents="box-none"
        style={[styles.header, headerStyles.header]}
        onLayout={({ nativeEvent }) =>
          setHeaderHeight((highest) => Math.max(highest, nativeEvent.layout.height))
        }
      >
        <MedicationHeader data={drug} anmS={headerStyles}>
          {routePicture(drug)}
        </MedicationHeader>
      </Animated.View>
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        contentContainerStyle={[styles.content, { paddingTop: headerHeight }]}
      >
        <MedicationDetailsHeader data={drug} />
        <PagePanel style={styles.panel}>
          <View style={styles.cards}>
            <MedicationDetailsContent data={drug} />
            <PharmacySearchButton />
            <PosolexLogo width={100} height={50} style={styles.logo} />
          </View>
        </PagePanel>
      </Animated.ScrollView>
    </View>
  );
}

/** All that the drug database knows of one drug. */
export function MedicationDetails() {
  const { params } = useRoute<RouteProp<RouteParams, 'medication_details'>>();
  const { drug, error, isFetching, refetch } = useDrug(params?.drugId);
  if (drug) return <Sheet drug={drug} />;
  if (error && !isFetching) return <MedicationDetailsError failure={error} onRetry={() => void refetch()} />;
  return (
    <>
      <SkeletonMedicationDetails />
      <View style={styles.back}>
        <BackButton color={colors.textGray} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.blue },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, backgroundColor: colors.blue },
  content: { flexGrow: 1 },
  panel: { paddingTop: 20 },
  cards: { gap: 16 },
  logo: { alignSelf: 'center' },
  back: { position: 'absolute', top: 0 },
});
