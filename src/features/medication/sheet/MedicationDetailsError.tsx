import { StyleSheet, View } from 'react-native';
import { EmptyResult } from '@/assets/illustrations/EmptyResult';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { Button2 } from '@/forms/inputs/Button2';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize, screenWidth } from '@/theme/metrics';

interface MedicationDetailsErrorProps {
  failure: Error;
  onRetry: () => void;
}

export const MedicationDetailsError = ({ failure, onRetry }: MedicationDetailsErrorProps) => (
  <View style={styles.page}>
    <EmptyResult width={PICTURE} height={PICTURE} />
    <Text center id="BUTTON/MEDICATION_ERROR/BACK" style={styles.text}>
      {t('ERROR_OCCURED')}
    </Text>
    <FailedRead failure={failure} onRetry={onRetry} />
    <Button2 raw text={t('BACK')} onPress={() => navigation.pop()} />
  </View>
);

const PICTURE = Math.min((screenWidth * 2) / 3, 260);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.background },
  text: { fontSize: normalize(14), color: colors.txtDarkGrey },
});
