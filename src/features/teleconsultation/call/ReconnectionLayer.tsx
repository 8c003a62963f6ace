import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { Timer } from '@/components/molecules/Timer';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { isSmallScreen, sizes } from '@/theme/metrics';
import { freeBottom } from './videoLayout';

/** In minutes. */
const COUNTDOWN = 0.15;
/** From so many attempts on, the network is likely to stay bad. */
export const LAST_HOPE = 6;

interface ReconnectionLayerProps {
  attempts: number;
  isReconnecting: boolean;
  /** What happens when there is no way through. */
  fallback: string;
  onTimerEnd: () => void;
}

function Message({ attempts, fallback }: Pick<ReconnectionLayerProps, 'attempts' | 'fallback'>) {
  if (attempts === 0) return <Text style={styles.connecting}>{t('TLC_RECONNECTION')}</Text>;
  if (attempts < LAST_HOPE)
    return (
      <LinearGradient {...colors.gradientHeader} style={styles.box}>
        <Text white center style={styles.text}>
          {t('TLC_NETWORK_ERROR')}
        </Text>
      </LinearGradient>
    );
  return (
    <>
      <View style={styles.picture}>
        <Icon type="MaterialCommunityIcons" name="wifi-off" size={96} color={colors.primary} />
      </View>
      <Text center style={styles.text}>
        {t('TLC_NETWORK_ERROR_PAT')}
      </Text>
      <Text center style={styles.text}>
        {fallback}
      </Text>
    </>
  );
}

/** Behind the videos: to be read while the practitioner can't be seen. */
export function ReconnectionLayer({
  attempts,
  isReconnecting,
  fallback,
  onTimerEnd,
}: ReconnectionLayerProps) {
  const hasFailed = attempts >= LAST_HOPE;
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer, hasFailed && styles.failure]}>
      <View accessibilityLiveRegion="polite" style={styles.message}>
        {isReconnecting ? <Message attempts={attempts} fallback={fallback} /> : null}
      </View>
      {isReconnecting ? (
        <Timer
          reverse
          infinite
          numberOfMinutes={COUNTDOWN}
          onTimerEnd={onTimerEnd}
          hide={hasFailed}
          styleText={styles.connecting}
        />
      ) : (
        <Spinner size="small" color={colors.primary} />
      )}
    </View>
  );
}

// On a small screen the text would reach the buttons.
const pictureSize = isSmallScreen() ? 96 : 150;

const styles = StyleSheet.create({
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: freeBottom,
    backgroundColor: '#000000',
  },
  failure: {
    justifyContent: 'flex-start',
    paddingTop: isSmallScreen() ? 50 : 100,
    backgroundColor: colors.background,
  },
  message: { alignSelf: 'stretch', alignItems: 'center', gap: 16, paddingHorizontal: sizes.appPadding },
  connecting: { fontSize: sizes.big, color: colors.primary },
  box: { width: '100%', padding: 16, borderRadius: sizes.borderRadius },
  picture: { width: pictureSize, height: pictureSize, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: sizes.font, lineHeight: 23 },
});
