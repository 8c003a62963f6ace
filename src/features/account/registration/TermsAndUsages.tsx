import { StyleSheet } from 'react-native';
import { InputCheckbox } from '@/forms/inputs/InputCheckbox';
import { inputTermsAndUsages } from '@/forms/presets';
import type { FormObject } from '@/forms/types';
import { FormFieldFrame } from './FormFieldFrame';

/** The acceptance of the conditions of use. Its text opens them and does not tick the box. */
export function TermsAndUsages({ id, form }: { id: string; form: FormObject }) {
  return (
    <FormFieldFrame id={id} form={form}>
      <InputCheckbox
        {...inputTermsAndUsages}
        id={id}
        form={form}
        testID={`Input/${id}`}
        styleText={styles.text}
      />
    </FormFieldFrame>
  );
}

const styles = StyleSheet.create({ text: { textDecorationLine: 'underline' } });
