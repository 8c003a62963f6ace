import { StyleSheet, View } from 'react-native';
import { Button, type ButtonProps } from '@/components/atoms/Button';
import { Icon, type IconProps } from '@/components/atoms/Icon';
import { button } from '@/theme/buttonStyles';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

export interface ButtonVisioconferenceProps extends Omit<ButtonProps, 'children' | 'icon' | 'style'> {
  type: 'camera' | 'microphone' | 'selfie' | 'phone' | 'documents' | 'payments';
  /** Whether what the button switches is on. */
  status?: boolean;
}

const { buttonVisioSize: size, buttonsVisioconference: looks } = button;

const icons: Partial<Record<ButtonVisioconferenceProps['type'], Pick<IconProps, 'name' | 'type'>>> = {
  camera: { name: 'video-camera', type: 'FontAwesome' },
  microphone: { name: 'microphone', type: 'MaterialCommunityIcons' },
  selfie: { name: 'camera-reverse-sharp', type: 'Ionicons' },
  phone: { name: 'phone-hangup', type: 'MaterialCommunityIcons' },
};

/** One button of a call: a wide one with its text, or a round one whose `accessibilityLabel` says what it does. */
export function ButtonVisioconference({ type, status, text, ...props }: ButtonVisioconferenceProps) {
  if (type === 'documents' || type === 'payments') {
    const look = type === 'documents' ? looks.buttonDocumentContainer : looks.buttonProFinalizeContainer;
    return (
      <Button
        {...props}
        text={text}
        numberOfLines={2}
        // A larger text gets a larger pill.
        style={[look, styles.pill, { minWidth: look.width }]}
        styleText={looks.buttonOnDocumentText}
      />
    );
  }

  const isOn = Boolean(status) || type === 'selfie' || type === 'phone';
  const icon = type === 'microphone' && !isOn ? { ...icons.microphone, name: 'microphone-off' } : icons[type];
  const glyph = isOn ? looks.buttonOnText : looks.buttonOffText;
  return (
    <Button {...props} style={styles.target}>
      <View style={[isOn ? looks.buttonOnContainer : looks.buttonOffContainer, styles.disc]}>
        <Icon {...icon} size={20} color={type === 'phone' ? colors.red : glyph.color} style={styles.icon} />
        {type === 'microphone' && isOn ? <View style={styles.mark} /> : null}
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  pill: {
    width: 'auto',
    height: 'auto',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderRadius: TOUCH_TARGET / 2,
    overflow: 'visible',
  },
  // The finger gets more than the eye.
  target: {
    width: size + 12,
    height: size + 12,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'visible',
  },
  disc: { marginHorizontal: 0 },
  icon: { padding: 0 },
  mark: {
    position: 'absolute',
    top: size / 2 - 6,
    left: size / 2 + 4,
    width: 5,
    height: 7,
    borderRadius: 2,
    backgroundColor: colors.green,
  },
});
