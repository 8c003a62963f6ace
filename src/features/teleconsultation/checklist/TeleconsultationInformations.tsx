import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppDispatch } from '@/hooks/store';
import { t, type TextKey } from '@/services/translation';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes } from '@/theme/metrics';

const Strong = ({ name }: { name: TextKey }) => <Text style={styles.strong}>{t(name)}</Text>;

/** How a teleconsultation is paid for. */
export function TeleconsultationInformations() {
  const dispatch = useAppDispatch();
  return (
    <View>
      <View style={styles.header}>
        <Text center white accessibilityRole="header" style={styles.title}>
          {t('help_title')}
        </Text>
      </View>
      <View style={styles.body}>
        <Text style={styles.text}>
          <Text style={styles.number}>1. </Text>
          {t('help_first')}
        </Text>
        <Text style={styles.text}>
          <Text style={styles.number}>2. </Text>
          {`${t('help_second')} `}
          <Strong name="help_secondInfoBold" />
        </Text>
        <View>
          <Text style={styles.text}>
            <Text style={styles.number}>3. </Text>
            {t('help_third')}
          </Text>
          {(['1', '2'] as const).map((number) => (
            <Text key={number} style={[styles.text, styles.possibility]}>
              <Strong name={`help_thirdCase${number}`} />
              {` ${t(`help_thirdInfo${number}`)}`}
            </Text>
          ))}
        </View>
        <View style={styles.question}>
          <Icon type="FontAwesome" name="question-circle" size={24} color={colors.primary} />
          <View style={styles.answer}>
            <Strong name="help_askTitle" />
            <Text style={styles.text}>{t('help_ask')}</Text>
          </View>
        </View>
        <Button2
          testID="TeleconsultationInformations/Close"
          text={t('help_validate')}
          onPress={() => dispatch(hideOverlay('bottomSheet'))}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const text = { fontSize: normalize(12), lineHeight: normalize(18), color: colors.txtBlack } as const;

const styles = StyleSheet.create({
  header: { padding: sizes.appPadding, backgroundColor: colors.primary },
  title: { fontFamily: fonts.semiBold, fontSize: normalize(15) },
  body: { gap: 16, padding: sizes.appPadding },
  text,
  strong: { ...text, fontFamily: fonts.bold },
  number: { ...text, fontFamily: fonts.bold, color: colors.primary },
  possibility: { marginTop: 8, marginLeft: 16 },
  question: { flexDirection: 'row', gap: 8 },
  answer: { flex: 1, gap: 4 },
  button: { alignSelf: 'center', paddingHorizontal: 32 },
});
