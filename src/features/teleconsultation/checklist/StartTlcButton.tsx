import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize } from '@/theme/metrics';

interface StartTlcButtonProps {
  isRunning: boolean;
  isStarting: boolean;
  /** From 0 to 100. */
  progress: number;
  isFree: boolean;
  price: number;
  onPress: () => void;
}

/** The end of the checklist: what the bank will be asked for stands on the button. */
export function StartTlcButton({
  isRunning,
  isStarting,
  progress,
  isFree,
  price,
  onPress,
}: StartTlcButtonProps) {
  const { width } = useWindowDimensions();
  const label = isRunning ? `${t('restart')} TLC` : t('begin');
  const payment = isRunning || isFree ? '' : t('youAreAboutToPay', { x: price });
  return (
    <View style={styles.container}>
      <Button2
        testID="TeleconsultationValidationList/Start"
        accessibilityLabel={[label, payment].filter(Boolean).join('. ')}
        loading={isStarting}
        onPress={onPress}
        style={styles.button}
      >
        <View style={[styles.label, isStarting && styles.besideSpinner]}>
          <Text center white style={styles.title}>
            {label}
          </Text>
          {payment ? (
            <Text center white style={styles.payment}>
              {payment}
            </Text>
          ) : null}
        </View>
      </Button2>
      {isRunning ? null : (
        <View style={[styles.bar, { width: ((progress / 100) * width) / (isFree ? 4 : 1.5) }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 8 },
  button: { minWidth: '50%', paddingHorizontal: 24 },
  label: { flexShrink: 1 },
  besideSpinner: { marginRight: 24 },
  title: { fontFamily: fonts.bold, fontSize: normalize(14) },
  payment: { fontSize: normalize(11) },
  bar: { height: 5, maxWidth: '100%', borderRadius: 5, backgroundColor: colors.primary },
});
