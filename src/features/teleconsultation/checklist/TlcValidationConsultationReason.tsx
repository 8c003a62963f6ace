import { StyleSheet, View } from 'react-native';
import { Select } from '@/forms/inputs/Select';
import { t } from '@/services/translation';
import type { StepProps } from './StepProps';

const reasons = [
  'COVID_19',
  'NEW_PRESCRIPTION',
  'TREATMENT_FOLLOW_UP',
  'COUNTER_MEDICAL_EXAM',
  'OTHER',
] as const;

export const getConsultationReasonsForTlc = () =>
  reasons.map((name, index) => ({ id: String(index), value: t(`TLC_CONSULTATION_REASON_${name}`) }));

export function TlcValidationConsultationReason({ initialValue, validate, styleSelect }: StepProps) {
  return (
    <View style={styles.step}>
      <Select
        testID="TlcValidationConsultationReason"
        items={getConsultationReasonsForTlc()}
        label="value"
        placeholder={t('SELECT_YOUR_CONSULTATION_REASON')}
        value={typeof initialValue === 'object' ? initialValue : undefined}
        onChange={validate}
        style={styleSelect.select}
      />
    </View>
  );
}

const styles = StyleSheet.create({ step: { marginTop: 15 } });
