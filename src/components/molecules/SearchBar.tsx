/*
 * A search field with a magnifier, a busy spinner and a way to empty it. It works with or without
 * a value from the parent: each change goes to the parent's callback and is also remembered
 * locally, so the component can tell whether there is anything to clear. The caller's ref reaches
 * the text input itself, next to the component's own use of it.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { ActivityIndicator, Platform, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { touchSquare } from '@/theme/metrics';

export interface SearchBarProps {
  placeholder?: string;
  /**
   * When given, the parent owns the text and must update it from onChangeText; when left out, the
   * input keeps its own.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  loading?: boolean;
  testID?: string;
  autoFocus?: boolean;
  ref?: Ref<TextInput>;
}

export function SearchBar({
  placeholder,
  value,
  onChangeText,
  loading,
  testID,
  autoFocus = true,
  ref,
}: SearchBarProps) {
  const input = useRef<TextInput>(null);
  // The component needs the input for its clear button, so it holds its own ref and passes the
  // same instance on to the caller's.
  useImperativeHandle(ref, () => input.current as TextInput, []);
  const [typed, setTyped] = useState('');
  // The parent's value goes before the local copy, even when it is empty. Text of nothing but
  // spaces counts as empty and brings no clear button.
  const isFilled = (value ?? typed).trim() !== '';

  const handleChange = (text: string) => {
    onChangeText?.(text);
    setTyped(text);
  };
  // iOS draws its own clear button through clearButtonMode, so the icon is added on the other
  // platforms only.
  return (
    <View style={styles.bar}>
      <Icon name="search" size={25} color="#b3b3b3" />
      <TextInput
        ref={input}
        testID={testID ? `${testID}/SearchBar` : 'SearchBar'}
        accessibilityLabel={placeholder ?? 'Rechercher'}
        inputMode="search"
        placeholder={placeholder}
        placeholderTextColor={colors.textGray}
        value={value}
        onChangeText={handleChange}
        autoCorrect={false}
        autoFocus={autoFocus}
        underlineColorAndroid="transparent"
        clearButtonMode="always"
        selectionColor={colors.secondary}
        style={styles.input}
      />
      {loading ? <ActivityIndicator color={colors.primary} accessibilityLabel="Recherche en cours" /> : null}
      {Platform.OS !== 'ios' && isFilled ? (
        <Icon
          name="times"
          type="FontAwesome"
          size={20}
          color={colors.textGray}
          testID="ClearSearchBar"
          accessibilityLabel="Effacer la recherche"
          pressContainerStyle={styles.clear}
          onPress={() => {
            // Tells the parent and resets the local copy, which also removes the button.
            handleChange('');
            // Without a value prop no render would empty the field, so the input is cleared
            // directly.
            input.current?.clear();
            // The press may have taken the focus; giving it back lets the user type on at once.
            input.current?.focus();
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  clear: touchSquare,
  input: {
    // The strip itself shows where one types; browsers would draw a frame.
    outlineStyle: 'solid',
    outlineWidth: 0,
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: 8,
    fontFamily: fonts.regular,
    fontSize: 18,
    color: colors.txtBlack,
  },
});
