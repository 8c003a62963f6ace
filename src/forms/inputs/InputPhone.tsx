import { useEffect, useImperativeHandle, useLayoutEffect, useRef, type Ref } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type ColorValue,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { fieldPlaceholder, fieldText, noRing } from '../fieldText';
import type { InputProps } from '../types';
import { useFocusReport } from '../useFocusReport';
import type { TextFieldHandle } from './Input';
import { PhoneFlag } from './PhoneFlag';
import {
  countryOfDialCode,
  digitsAfterChange,
  formatPhone,
  HOME_COUNTRY,
  countryOfNumber,
  frenchCountryOf,
  placeBefore,
  toInternational,
} from './phoneNumbers';

export interface InputPhoneProps extends InputProps {
  placeholderTextColor?: ColorValue;
  style?: StyleProp<TextStyle>;
  onChangeText?: (text: string) => void;
  ref?: Ref<TextFieldHandle>;
}

/** A browser has a name of its own for it. */
function setCaret(field: TextInput | null, place: number) {
  const input = field as (TextInput & Partial<Pick<HTMLInputElement, 'setSelectionRange'>>) | null;
  if (input?.setSelectionRange) input.setSelectionRange(place, place);
  else input?.setSelection(place, place);
}

/** A phone number in international form. The form also gets its country, as "country". */
export function InputPhone({
  form,
  id,
  placeholder,
  placeholderTextColor,
  style,
  ErrorComponent,
  callbackIsFocused,
  onChangeText,
  spokenFault,
  ref,
}: InputPhoneProps) {
  const field = useRef<TextInput>(null);
  const { isFocused, focus, blur } = useFocusReport(callbackIsFocused);
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), []);

  const text = String(form.values[id] ?? '');
  const { setFieldValue } = form;
  const formCountry: string | undefined = form.values.country;
  const country = (text.startsWith('+') && countryOfDialCode(text)) || formCountry || HOME_COUNTRY;
  // The country has no field of its own, so a reset of the form drops it: then it is set again.
  useEffect(() => {
    if (formCountry !== country) setFieldValue('country', country);
  }, [formCountry, country, setFieldValue]);

  const shown = formatPhone(text);
  const digitsAfterCaret = useRef(0);
  // New spaces send the caret to the end, where the next digit of a correction would land.
  useLayoutEffect(() => {
    if (digitsAfterCaret.current > 0) setCaret(field.current, placeBefore(digitsAfterCaret.current, shown));
    digitsAfterCaret.current = 0;
  });

  const handleChange = (typed: string) => {
    digitsAfterCaret.current = digitsAfterChange(shown, typed);
    // Spaces that come back under a deleting finger would trap it.
    const isDeleting = typed.length < shown.length && typed.startsWith('+');
    const number = isDeleting ? typed.trimEnd() : toInternational(typed);
    const frenchCountry = frenchCountryOf(number);
    if (frenchCountry) setFieldValue('country', frenchCountry);
    form.setFieldTouched(id);
    onChangeText?.(number);
    setFieldValue(id, number);
  };

  return (
    <View style={styles.field}>
      <TouchableOpacity
        testID={`InputPhone/PatientPhoneNumber/${id}`}
        // The number inside is what a screen reader has to find.
        accessible={false}
        accessibilityRole={undefined}
        focusable={false}
        activeOpacity={1}
        onPress={() => field.current?.focus()}
        style={styles.row}
      >
        <View aria-hidden style={[styles.country, text.length > 2 ? null : styles.hidden]}>
          <Icon type="FontAwesome" name="caret-down" size={10} color={colors.txtBlack} />
          <PhoneFlag country={countryOfNumber(text) ?? country} />
        </View>
        <TextInput
          {...spokenFault}
          ref={field}
          testID={`Input/${id}`}
          value={shown}
          onChangeText={handleChange}
          accessibilityLabel={placeholder}
          keyboardType="phone-pad"
          autoComplete="tel"
          textContentType="telephoneNumber"
          selectionColor={colors.cta}
          cursorColor={colors.cta}
          returnKeyType={form.lastFieldId === id ? 'done' : 'next'}
          submitBehavior="submit"
          onSubmitEditing={() => form.focusNextField(id)}
          onFocus={() => {
            focus();
            form.setFieldTouched(id);
          }}
          onBlur={blur}
          style={[fieldText, styles.number, style]}
        />
        {!text && placeholder && !isFocused ? (
          <Text
            aria-hidden
            numberOfLines={1}
            style={[
              fieldPlaceholder,
              styles.placeholder,
              placeholderTextColor ? { color: placeholderTextColor } : null,
            ]}
          >
            {placeholder}
          </Text>
        ) : null}
      </TouchableOpacity>
      {isFocused ? null : ErrorComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { width: '100%', height: '100%' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 7 },
  country: { flexDirection: 'row', alignItems: 'center', marginLeft: -5, marginRight: 6 },
  hidden: { opacity: 0 },
  number: { flex: 1, height: '100%', minWidth: 0, paddingVertical: 0, ...noRing },
  placeholder: { position: 'absolute', left: 7, right: 7, pointerEvents: 'none' },
});
