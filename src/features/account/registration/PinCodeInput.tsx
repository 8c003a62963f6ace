import { useImperativeHandle, useState, type Ref } from 'react';
import { Animated, Platform, StyleSheet, TextInput, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { getEnv } from '@/config/getEnv';
import { stripNonNumeric } from '@/services/strings';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { normalize, sizes } from '@/theme/metrics';

const CODE_LENGTH = 4;
const WHOLE_CODE = /\b\d{4}\b/;
const cells = Array.from({ length: CODE_LENGTH }, (_, index) => index);

/** Moves sideways and back, in points. */
const swings = [10, -10, 6, -6, 0];

export interface PinCodeInputHandle {
  /** Tells that the code was refused. */
  shake: () => void;
}

export interface PinCodeInputProps {
  value: string;
  /** Gets the digits alone: a phone's keyboard may offer letters. */
  onTextChange: (digits: string) => void;
  /** Called with the digits once they fill the cells. */
  onFulfill: (digits: string) => void;
  label: string;
  ref?: Ref<PinCodeInputHandle>;
}

/** Four cells for a code; an invisible field over them takes the entry, so that the phone can fill in a received code. */
export function PinCodeInput({ value, onTextChange, onFulfill, label, ref }: PinCodeInputProps) {
  const [isFocused, setFocused] = useState(false);
  const [offset] = useState(() => new Animated.Value(0));

  useImperativeHandle(ref, () => ({
    shake: () =>
      Animated.sequence(
        swings.map((toValue) =>
          Animated.timing(offset, { toValue, duration: 60, useNativeDriver: Platform.OS !== 'web' }),
        ),
      ).start(),
  }));

  const handleChange = (text: string) => {
    // A pasted code may have a blank before it, or the rest of its message around it, with other numbers.
    const [digits] = text.match(WHOLE_CODE) ?? [stripNonNumeric(text).slice(0, CODE_LENGTH)];
    if (digits === value) return;
    onTextChange(digits);
    if (digits.length === CODE_LENGTH) onFulfill(digits);
  };

  return (
    <Animated.View style={[styles.row, { transform: [{ translateX: offset }] }]}>
      {cells.map((index) => (
        <View
          key={index}
          aria-hidden
          style={[
            styles.cell,
            isFocused && index === Math.min(value.length, CODE_LENGTH - 1) && styles.currentCell,
          ]}
        >
          <Text style={styles.digit}>{value[index] ?? ''}</Text>
        </View>
      ))}
      <TextInput
        autoFocus
        caretHidden
        id="PhoneCodeValidation/PinCodeInput"
        accessibilityLabel={label}
        value={value}
        // iOS offers the received code above its default keyboard as well.
        keyboardType={Platform.OS === 'ios' ? undefined : 'numeric'}
        textContentType="oneTimeCode"
        autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
        onChangeText={handleChange}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.entry, !getEnv('IS_UI_AUTOMATION') && styles.invisible]}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'center', gap: 12, marginVertical: 24 },
  cell: {
    width: 52,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.separatorGrey,
    borderRadius: sizes.smallBorderRadius,
    backgroundColor: colors.trueWhite,
  },
  currentCell: { borderWidth: 2, borderColor: colors.primary },
  digit: { fontFamily: fonts.semiBold, fontSize: normalize(22), color: colors.txtBlack },
  entry: { ...StyleSheet.absoluteFill, textAlign: 'center', backgroundColor: colors.trueWhite },
  // A field whose opacity is 0 takes no touches on iOS.
  invisible: { color: 'transparent', backgroundColor: 'transparent', outlineStyle: 'solid', outlineWidth: 0 },
});
