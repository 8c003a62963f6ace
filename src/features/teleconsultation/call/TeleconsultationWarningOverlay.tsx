import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TransitionView } from '@/components/atoms/TransitionView';
import { DocumentPicture } from '@/components/documents/DocumentPicture';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { TlcSignals } from './useSignal';
import { callNotice, freeBottom } from './videoLayout';

const texts = [
  ['TLC_UPLOADING_DOCUMENT', 'TLC_IS_UPLOADING_DOCUMENT'],
  ['TLC_NO_SOUND', 'TLC_HAS_NO_SOUND'],
  ['TLC_NO_VIDEO', 'TLC_HAS_NO_VIDEO'],
] as const;

interface TeleconsultationWarningOverlayProps {
  signals: TlcSignals;
  handleResetSignals: () => void;
}

/** Why the practitioner can't be heard or seen at the moment. */
export function TeleconsultationWarningOverlay({
  signals,
  handleResetSignals,
}: TeleconsultationWarningOverlayProps) {
  const messages = texts.filter(([name]) => signals[name]).map(([, key]) => t(key, { x: t('TLC_YOUR_PRO') }));
  if (messages.length === 0) return null;

  if (signals.TLC_UPLOADING_DOCUMENT)
    return (
      <View accessibilityLiveRegion="polite" style={[StyleSheet.absoluteFill, styles.panel]}>
        <View style={styles.picture}>
          <DocumentPicture preserveAspectRatio="xMidYMid meet" />
        </View>
        <Text center style={[callNotice.text, styles.grey]}>
          {messages[0]}
        </Text>
      </View>
    );

  // He can still be seen: only a strip covers him.
  const isStrip = messages.length === 1 && signals.TLC_NO_SOUND;
  return (
    <TouchableOpacity
      testID={isStrip ? 'OpenTok/DismissWarningSoundNoFullScreenWarning' : 'OpenTok/DismissWarning'}
      accessibilityLabel={`${messages.join(' ')} Fermer`}
      activeOpacity={1}
      onPress={handleResetSignals}
      style={StyleSheet.absoluteFill}
    >
      <TransitionView
        accessibilityLiveRegion="polite"
        style={isStrip ? styles.strip : [callNotice.cover, styles.cover]}
      >
        {messages.map((message) => (
          <Text key={message} white center style={callNotice.text}>
            {message}
          </Text>
        ))}
      </TransitionView>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: sizes.appPadding,
    paddingBottom: freeBottom,
    backgroundColor: colors.background,
  },
  picture: { width: 150, height: 150 },
  strip: { marginTop: 50, padding: 14, backgroundColor: colors.blackTransparent },
  cover: { flex: 1 },
  grey: { color: colors.txtDarkGrey },
});
