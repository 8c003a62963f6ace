import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/components/atoms/BackButton';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import type { Drug } from '../drugDatabase';
import { drugTitle, refundText } from './drugFacts';
import type { MedicationHeaderStyles } from './useMedicationHeaderAnimation';

interface MedicationHeaderProps {
  data: Drug;
  /** Shrinks its parts. */
  anmS: MedicationHeaderStyles;
  /** How the drug is taken. */
  children: ReactNode;
}

/** Which drug the sheet is about, and whether it is refunded. */
export function MedicationHeader({ data, anmS, children }: MedicationHeaderProps) {
  return (
    <View pointerEvents="box-none" style={[styles.row, { paddingTop: useSafeAreaInsets().top }]}>
      <View pointerEvents="box-none" style={styles.back}>
        <BackButton />
      </View>
      <Animated.View pointerEvents="none" style={anmS.imageContainer}>
        {children}
      </Animated.View>
      <View pointerEvents="none" style={styles.texts}>
        <Animated.Text role="heading" style={[styles.text, styles.title, anmS.title]}>
          {drugTitle(data)}
        </Animated.Text>
        <Animated.Text style={[styles.text, anmS.subtitle]}>{refundText(data)}</Animated.Text>
        {data.liste === '' ? (
          <Animated.Text id="MEDICATION/DISPONIBILITY" style={[styles.text, anmS.subtitle]}>
            {t('FREE_SELL_DISPONIBILITY')}
          </Animated.Text>
        ) : null}
        <Animated.Text id="MEDICATION/FORME" style={[styles.text, styles.form, anmS.subtitle3]}>
          {data.forme}
        </Animated.Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingRight: 16, paddingBottom: 8 },
  // Narrower than its button, which lies over the picture's empty corner.
  back: { width: 25, zIndex: 1 },
  texts: { flex: 1 },
  text: { fontFamily: fonts.regular, color: colors.trueWhite },
  title: { fontFamily: fonts.bold, fontSize: 18 },
  form: { fontSize: 13 },
});
