import { StyleSheet, View } from 'react-native';
import { HomeGreeting } from '@/assets/illustrations/HomeGreeting';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { Text } from '@/components/atoms/Text';
import { useAppSelector } from '@/hooks/store';
import { useAppState } from '@/hooks/useAppState';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, screenHeight, screenWidth } from '@/theme/metrics';
import { greeting } from './greeting';

const WORDMARK_RATIO = 601 / 196;
/** Half of a phone's screen, or of a column that a wide window has room for. */
const VISITOR_WORDMARK = 0.5 * Math.min(screenWidth, 560);

/** Greets the patient, or tells a visitor what Kelvo is. */
export function HomeHeaderLogo({ isLoggedIn = false }: { isLoggedIn?: boolean }) {
  // Who comes back in the morning isn't wished a good evening.
  useAppState();
  const firstName = useAppSelector(({ users }) => users.item?.getUserProfiles?.()?.[0]?.firstName);
  if (isLoggedIn) {
    const height = Math.max(0.04 * screenHeight, 28);
    return (
      <View style={styles.patient}>
        <ProductWordmark width={height * WORDMARK_RATIO} height={height} style={styles.corner} />
        <View style={styles.picture}>
          <HomeGreeting />
        </View>
        <Text bold white accessibilityRole="header" numberOfLines={1} style={styles.greeting}>
          {greeting(firstName)}
        </Text>
      </View>
    );
  }
  return (
    <View style={styles.visitor}>
      <ProductWordmark width={VISITOR_WORDMARK} height={VISITOR_WORDMARK / WORDMARK_RATIO} />
      <Text white center accessibilityRole="header" style={styles.description}>
        {t('HOME_DESCRIPTION')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  patient: { paddingHorizontal: 20 },
  // The letters begin a little inside the drawing.
  corner: { marginLeft: -4 },
  picture: { alignSelf: 'center', width: 0.8 * screenWidth, height: 0.22 * screenHeight },
  greeting: { marginTop: 4, marginBottom: 14, fontSize: normalize(19), color: colors.trueWhite },
  visitor: { alignItems: 'center', paddingTop: 12, paddingHorizontal: 32, paddingBottom: 24, gap: 12 },
  description: { fontFamily: fonts.semiBold, fontSize: normalize(14), lineHeight: normalize(21) },
});
