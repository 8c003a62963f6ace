import { useRef, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

export interface SearchBarProps {
  placeholder?: string;
  value?: string;
  onChangeText?: (text: string) => void;
  loading?: boolean;
  testID?: string;
  autoFocus?: boolean;
}

export function SearchBar({
  placeholder,
  value,
  onChangeText,
  loading,
  testID,
  autoFocus = true,
}: SearchBarProps) {
  const input = useRef<TextInput>(null);
  const [isFilled, setIsFilled] = useState(!!value);

  const handleChange = (text: string) => {
    onChangeText?.(text);
    setIsFilled(text.trim() !== '');
  };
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
      {Platform.OS === 'android' && isFilled ? (
        <Icon
          name="times"
          type="FontAwesome"
          size={20}
          color={colors.textGray}
          testID="ClearSearchBar"
          accessibilityLabel="Effacer la recherche"
          onPress={() => {
            handleChange('');
            input.current?.clear();
          }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  input: {
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingHorizontal: 8,
    fontFamily: fonts.regular,
    fontSize: 18,
    color: colors.txtBlack,
  },
});
