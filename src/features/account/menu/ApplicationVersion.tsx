import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { appManifest } from '@/config/appManifest';
import { getEnv } from '@/config/getEnv';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';

/** Which build this is, in the form that support asks for: a last "-v" means that payloads are encrypted. */
export function ApplicationVersion({ styleText }: { styleText?: StyleProp<TextStyle> }) {
  const isEncrypted = useAppSelector((state) => state.announcements.encryption);
  const { version, version_app, version_code_push, version_last_commit } = appManifest;
  if (!version) return null;

  const revision = version_last_commit?.trim().slice(0, 8);
  const parts = [version_app, version_code_push, revision, revision && isEncrypted && 'v'];
  const x = parts.filter((part) => part || part === 0).join('-');
  return (
    <Text center style={[styles.text, styleText]}>
      {t('version', { x })}
      {getEnv('ENV') === 'prod' ? '' : '  (beta)'}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 11, color: colors.textGray } });
