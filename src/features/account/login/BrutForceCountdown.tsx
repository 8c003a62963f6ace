import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes } from '@/theme/metrics';

export interface BrutForceCountdownProps {
  /** The time left when the countdown first shows; later values are not followed. */
  seconds?: number | false;
  onEndCountdown?: () => void;
}

const twoDigits = (count: number) => String(count).padStart(2, '0');

/** How long the server still refuses this account. */
export function BrutForceCountdown({ seconds = false, onEndCountdown }: BrutForceCountdownProps) {
  const [count, setCount] = useState(seconds || 0);
  const [endsAt] = useState(() => Date.now() + count * 1000);
  const end = useEffectEvent(() => {
    if (seconds) onEndCountdown?.();
  });

  useEffect(() => {
    if (count <= 0) {
      end();
      return undefined;
    }
    // A phone's timers rest while the app is in the background; the server's don't.
    const left = () => Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));
    const tick = setTimeout(() => setCount(Math.min(count - 1, left())), 1000);
    return () => clearTimeout(tick);
  }, [count, endsAt]);

  if (!seconds) return null;
  return (
    <View style={styles.box}>
      <Text id="LOGIN/BRUT_FORCE_WARNING" center accessibilityRole="alert" style={styles.warning}>
        {t('TOO_MANY_TRY_COUNT_BLOCKED')}
      </Text>
      <View style={styles.clock}>
        <Cell unit="MINUTE" label={t('MINUTES')} value={count && twoDigits(Math.floor(count / 60))} />
        <Cell unit="SECOND" label={t('SECONDS')} value={count && twoDigits(count % 60)} />
      </View>
    </View>
  );
}

function Cell({ unit, label, value }: { unit: string; label: string; value: string | 0 }) {
  return (
    <View style={styles.cell}>
      <Text id={`LOGIN/BRUT_FORCE_${unit}S`} center style={styles.value}>
        {value || '-'}
      </Text>
      <Text id={`LOGIN/BRUT_FORCE_${unit}`} center style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: 16, padding: 16, borderRadius: sizes.borderRadius, backgroundColor: colors.taskBackground },
  warning: { color: colors.txtBlack, fontSize: normalize(12) },
  clock: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  cell: {
    minWidth: 88,
    padding: 8,
    borderRadius: sizes.smallBorderRadius,
    backgroundColor: colors.trueWhite,
  },
  value: {
    fontFamily: fonts.bold,
    fontSize: normalize(24),
    fontVariant: ['tabular-nums'],
    color: colors.secondary,
  },
  label: { fontSize: normalize(10), color: colors.txtDarkGrey },
});
