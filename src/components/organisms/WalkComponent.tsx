/*
 * Lays out one introduction page from top to bottom: wordmark and tagline, picture, texts with a
 * button, and an optional footnote. The page knows nothing of its neighbours: `img` picks the
 * picture and also ends the button's testID, while `isEnd` changes only the button's text. What a
 * press leads to is up to the caller's onPress. Sizes depend on one check of the screen, made when
 * the module loads.
 */
import { memo, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SvgProps } from '@/platform/drawing';
import { ProductWordmark } from '@/assets/illustrations/ProductWordmark';
import { WalkAppointment } from '@/assets/illustrations/WalkAppointment';
import { WalkDocuments } from '@/assets/illustrations/WalkDocuments';
import { WalkMedication } from '@/assets/illustrations/WalkMedication';
import { WalkTeleconsultation } from '@/assets/illustrations/WalkTeleconsultation';
import { Button } from '@/components/atoms/Button';
import { Text } from '@/components/atoms/Text';
// Without the translation's table of every text, for which the first screen would wait.
import { home } from '@/i18n/fr/home';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { isSmallScreen, normalize, normalizeText } from '@/theme/metrics';

/**
 * The value type includes undefined, so the compiler makes the page handle a name that has no
 * picture.
 */
const illustrations: Record<string, ComponentType<SvgProps> | undefined> = {
  walk1: WalkAppointment,
  walk2: WalkTeleconsultation,
  walk3: WalkDocuments,
  walk4: WalkMedication,
};

export interface WalkComponentProps {
  main?: string;
  sub?: string;
  /**
   * `string & {}` accepts other strings while editors still suggest the four known names.
   */
  img?: 'walk1' | 'walk2' | 'walk3' | 'walk4' | (string & {});
  /**
   * Called without the press event. As the page is memoized, it skips a render only if this
   * function keeps its identity between the parent's renders.
   */
  onPress: () => void;
  /** Shows the footnote on reimbursement. */
  alias?: boolean;
  /** The last page opens the app; the others skip the introduction. */
  isEnd?: boolean;
}

/** One page of the introduction, drawn over the header's gradient. */
export const WalkComponent = memo(function WalkComponent({
  main,
  sub,
  img = '',
  onPress,
  alias,
  isEnd,
}: WalkComponentProps) {
  // With '' or another name outside the table, nothing is drawn, but the picture's area keeps its
  // share of the height and the texts stay in place.
  const Picture = illustrations[img];
  return (
    <View style={styles.page}>
      <View style={styles.header}>
        <ProductWordmark width={120} height={small ? 25 : 40} style={styles.wordmark} />
        <Text center style={styles.tagline}>
          {'Vos RDV et téléconsultations \n avec vos soignants'}
        </Text>
      </View>
      <View style={styles.picture}>{Picture ? <Picture /> : null}</View>
      <View style={styles.footer}>
        <Text center style={styles.title}>
          {main}
        </Text>
        <Text center style={styles.subtitle}>
          {sub}
        </Text>
        <Button
          testID={`Home/walkComponent/skipWalktrough/${img}`}
          text={isEnd ? home.go_to_app : home.skip_introduction}
          onPress={() => onPress()}
          underline
          style={styles.button}
          styleText={styles.buttonLabel}
        />
      </View>
      {alias ? (
        <Text center style={styles.footnote}>
          *La téléconsultation est remboursée dans le cadre du parcours de soins
        </Text>
      ) : null}
    </View>
  );
});

/**
 * Must stand before the styles, which read it while the module loads. The component above may use
 * it too, as its body runs only later. A later change of the window's size does not alter it.
 */
const small = isSmallScreen();

/**
 * Header, picture and footer share the free height as 1:1:2, so 800 points give 200, 200 and 400.
 * A footnote takes its own height and margin first.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  header: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  wordmark: { marginBottom: small ? 10 : 20 },
  tagline: { color: colors.trueWhite, fontSize: normalize(small ? 12 : 16) },
  picture: { flex: 1, width: '100%' },
  footer: { flex: 2, alignItems: 'center', justifyContent: 'center' },
  title: {
    marginBottom: 15,
    fontFamily: fonts.title,
    fontSize: normalize(small ? 11 : 13),
    color: colors.trueWhite,
  },
  subtitle: { padding: 20, fontSize: normalizeText(small ? 8 : 10), color: 'rgba(250, 250, 250, 0.7)' },
  button: { marginTop: 10, borderRadius: 10 },
  buttonLabel: { paddingHorizontal: 20, fontSize: normalizeText(small ? 7 : 10), color: colors.trueWhite },
  footnote: {
    // Above the dots that mark the page.
    marginBottom: 68,
    paddingHorizontal: 20,
    fontSize: normalizeText(small ? 6 : 10),
    color: colors.trueWhite,
  },
});
