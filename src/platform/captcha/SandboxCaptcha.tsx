import { StyleSheet, View } from 'react-native';
import { Modal } from '@/components/atoms/Modal';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import type { CaptchaProps } from './types';

const answers = [
  { text: 'Réussir', message: 'sandbox-captcha-ok' },
  { text: 'Se faire refuser par le serveur', message: 'sandbox-captcha-refused' },
  { text: 'Laisser expirer', message: 'expired' },
  { text: 'Abandonner', message: 'cancel' },
];

/** Stands in for the captcha service, which knows no sandbox: its user chooses how the challenge ends. */
export function SandboxCaptcha({ isOpen, onMessage }: Omit<CaptchaProps, 'siteKey'>) {
  if (!isOpen) return null;
  return (
    <Modal transparent animationType="fade" onRequestClose={() => onMessage('cancel')}>
      <View style={styles.backdrop}>
        <View style={styles.card}>
          <Text h3 center>
            Captcha du bac à sable
          </Text>
          {answers.map(({ text, message }) => (
            <Button2 key={message} text={text} onPress={() => onMessage(message)} />
          ))}
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.blackTransparent,
  },
  card: {
    gap: 12,
    width: 300,
    padding: 24,
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
});
