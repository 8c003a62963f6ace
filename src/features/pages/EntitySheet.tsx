import { useRoute, type RouteProp } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AnyRecord } from '@core/types';
import { BackButton } from '@/components/atoms/BackButton';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { AccessInformationsEntitySheet } from '@/components/entity/page/AccessInformationsEntitySheet';
import { PaymentMethodEntitySheet } from '@/components/entity/page/PaymentMethodEntitySheet';
import { PresentationEntitySheet } from '@/components/entity/page/PresentationEntitySheet';
import { TabNavigationSpace } from '@/components/entity/page/TabNavigationSpace';
import { PagePanel } from '@/components/organisms/PagePanel';
import type { RouteParams } from '@/navigation/routeParams';
import { colors } from '@/theme/colors';
import { identityOf } from './entityCards';
import { HeaderEntitySheet } from './headers/HeaderEntitySheet';
import { HeaderMiniEntitySheet } from './headers/HeaderMiniEntitySheet';
import { SkeletonEntitySheet } from './headers/SkeletonEntitySheet';
import { HEADER_HEIGHT, usePatHeaderSheetAnimation } from './headers/usePatHeaderSheetAnimation';
import { LoadFailure } from './LoadFailure';
import { ExpertisesEntitySheet } from './sections/ExpertisesEntitySheet';
import { NextAvailabilityEntitySheet } from './sections/NextAvailabilityEntitySheet';
import { PractitionersEntitySheet } from './sections/PractitionersEntitySheet';
import { PrescriptionEntitySheet } from './sections/PrescriptionEntitySheet';
import { TeleconsultationEntitySheet } from './sections/TeleconsultationEntitySheet';
import { useEntityPractitioner } from './useEntityPractitioner';

/** The public page of a practitioner or a centre. An open page may be asked to show somebody else, and begins anew. */
export function EntitySheet() {
  const { params } = useRoute<RouteProp<RouteParams, 'entity_card'>>();
  const item = params?.item ?? {};
  return <EntityPage key={identityOf(item)} item={item} />;
}

function EntityPage({ item }: { item: AnyRecord }) {
  const page = useEntityPractitioner(item);
  const [handleScroll, barStyle] = usePatHeaderSheetAnimation();
  const paddingTop = useSafeAreaInsets().top + 36;
  const { cardHcd, isCenter, nextAvailability, failure, onBackPress } = page;

  if (!cardHcd) {
    return (
      <LinearGradient {...colors.gradientHeader} style={styles.page}>
        <View style={[styles.page, { paddingTop }]}>
          {failure ? <LoadFailure failure={failure} onRetry={page.onRetryPress} /> : <SkeletonEntitySheet />}
        </View>
        <View style={styles.back}>
          <BackButton testID="EntitySheet/back" onPress={onBackPress} />
        </View>
      </LinearGradient>
    );
  }
  const infos = cardHcd.publicInformation;
  return (
    <LinearGradient {...colors.gradientHeader} style={styles.page}>
      <HeaderMiniEntitySheet
        cardHcd={cardHcd}
        isCenter={isCenter}
        anmS={barStyle}
        onBackPress={onBackPress}
      />
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={handleScroll}
        contentContainerStyle={[styles.scroll, { paddingTop }]}
      >
        <HeaderEntitySheet
          cardHcd={cardHcd}
          isCenter={isCenter}
          nextAvailability={nextAvailability}
          onAppointmentPress={page.onAppointmentPress}
        />
        <PagePanel>
          <PrescriptionEntitySheet cardHcd={cardHcd} onPrescriptionPress={page.onPrescriptionPress} />
          <TeleconsultationEntitySheet cardHcd={cardHcd} isCenter={isCenter} />
          <NextAvailabilityEntitySheet cardHcd={cardHcd} nextAvailability={nextAvailability} />
          <ExpertisesEntitySheet infos={infos} />
          <PaymentMethodEntitySheet infos={infos} />
          <AccessInformationsEntitySheet
            cardHcds={page.cardHcds}
            centersTree={page.centersTree}
            cardHcdSelected={cardHcd}
          />
          <PresentationEntitySheet infos={infos} />
          <PractitionersEntitySheet cardHcd={cardHcd} />
          <TabNavigationSpace />
        </PagePanel>
      </Animated.ScrollView>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flexGrow: 1 },
  back: { position: 'absolute', top: HEADER_HEIGHT - 64 },
});
