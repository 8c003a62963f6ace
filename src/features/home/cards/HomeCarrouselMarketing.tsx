import type { ComponentType } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { SvgProps } from '@/platform/drawing';
import { WalkDocuments } from '@/assets/illustrations/WalkDocuments';
import { WalkMedication } from '@/assets/illustrations/WalkMedication';
import { WalkTeleconsultation } from '@/assets/illustrations/WalkTeleconsultation';
import { navigation } from '@/navigation/navigation';
import { t, type TextKey } from '@/services/translation';
import { screenWidth } from '@/theme/metrics';
import { HomeCard, HomeTitle } from './HomeCard';
import { OnTint } from './OnTint';

interface MarketingCard {
  type: string;
  Picture: ComponentType<SvgProps>;
  text: TextKey;
  open: () => void;
}

const login = () => navigation.navigate('login');

const cards: MarketingCard[] = [
  {
    type: 'tlc',
    Picture: WalkTeleconsultation,
    text: 'HOME_APPLICATION_CARD_TLC_EXPLANATION',
    open: () => navigation.navigate('tlc.tlc_find', { withInitialScreen: false }),
  },
  {
    type: 'document',
    Picture: WalkDocuments,
    text: 'HOME_APPLICATION_CARD_DOCUMENT_EXPLANATION',
    open: login,
  },
  {
    type: 'Medicament_information',
    Picture: WalkMedication,
    text: 'HOME_APPLICATION_CARD_MEDICAMENT_EXPLANATION',
    open: login,
  },
];

/** Tells a visitor what an account is good for. */
export function HomeCarrouselMarketing() {
  return (
    <>
      <HomeTitle>{t('HOME_CAROUSEL_TITLE')}</HomeTitle>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.row}
      >
        {cards.map(({ type, Picture, text, open }) => (
          <HomeCard
            key={type}
            testID={`ApplicationCard / ${type}`}
            picture={
              <OnTint>
                <Picture />
              </OnTint>
            }
            text={t(text)}
            style={styles.card}
            onPress={open}
          />
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  // The cards slide to the screen's edges, and keep their shadows.
  list: { flexGrow: 0, marginHorizontal: -20 },
  card: { width: screenWidth / 1.8 },
  row: { gap: 16, paddingHorizontal: 20, paddingBottom: 12 },
});
