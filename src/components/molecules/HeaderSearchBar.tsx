import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';
import { SearchBar, type SearchBarProps } from './SearchBar';

/** A search field in the strip under a header. */
export function HeaderSearchBar({ style, ...search }: SearchBarProps & { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.strip, style]}>
      <SearchBar {...search} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    ...css.shadows.floattingBlockVeryLight,
    width: '100%',
    height: 60,
    justifyContent: 'flex-end',
    zIndex: 1,
    backgroundColor: colors.trueWhite,
  },
});
