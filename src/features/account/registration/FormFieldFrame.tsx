import { useContext, useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { ScrollToField } from '@/forms/scrollToField';
import type { FormObject } from '@/forms/types';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';

export interface FormFieldFrameProps {
  id: string;
  form: FormObject;
  children: ReactNode;
}

/** The place of a field that the form kit does not draw, with the field's error under it. */
export function FormFieldFrame({ id, form, children }: FormFieldFrameProps) {
  const frame = useRef<View>(null);
  const scrollTo = useContext(ScrollToField);
  const { registerField } = form;
  useEffect(
    () => registerField(id, { scrollIntoView: () => frame.current && scrollTo(frame.current) }),
    [id, registerField, scrollTo],
  );

  const error = form.submitCount > 0 || form.touched[id] ? form.errors[id] : undefined;
  return (
    <View ref={frame}>
      {children}
      {error ? (
        <View aria-live="polite" style={styles.error}>
          <Text style={css.formsV2.textUnderError}>{error}</Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: 2, paddingTop: 4, borderTopWidth: 1, borderTopColor: colors.secondary },
});
