import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { failureText } from '@/services/failures';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';

interface FailedReadProps {
  failure: AnyRecord;
  onRetry: () => void;
  testID?: string;
}

/** Why a list isn't there, and the way to ask for it again. */
export const FailedRead = ({ failure, onRetry, testID = 'FailedRead' }: FailedReadProps) => (
  <View style={styles.container} accessibilityRole="alert">
    <Text center style={styles.message}>
      {failureText(failure, t('unknownError'))}
    </Text>
    <Button2 testID={`${testID}/Retry`} text="Réessayer" onPress={onRetry} style={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 16, padding: 24 },
  message: { fontSize: sizes.smallFont, color: colors.txtDarkGrey },
  button: { paddingHorizontal: 32 },
});
