import { StyleSheet, View } from 'react-native';
import { failureKind, type FailureKind } from '@core/rest/failureKind';
import type { RequestFailure } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { t, type TextKey } from '@/services/translation';
import { normalize } from '@/theme/metrics';

const texts: Record<FailureKind, TextKey> = {
  offline: 'not_connected',
  server: 'server_error',
  refused: 'NO_INFOS_ENTITY_SHEET',
};

/** In place of a page that could not be loaded. */
export const LoadFailure = ({ failure, onRetry }: { failure: RequestFailure; onRetry: () => void }) => (
  <View style={styles.page}>
    <Text white center accessibilityRole="alert" style={styles.text}>
      {t(texts[failureKind(failure)])}
    </Text>
    <Button2 testID="EntitySheet/retry" text={t('PAGE_RETRY')} onPress={onRetry} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { maxWidth: 420, fontSize: normalize(14), lineHeight: normalize(21) },
  button: { marginTop: 24, paddingHorizontal: 32 },
});
