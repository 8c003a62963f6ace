import { StyleSheet, TouchableWithoutFeedback, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { LinearGradient } from '@/components/atoms/LinearGradient';
import { colors } from '@/theme/colors';
import { closeKeyboard } from '../focusArea';
import { HeaderMainSearch } from './HeaderMainSearch';
import { HomeBody } from './HomeBody';

/** Where a search begins: by typing, by a speciality's tile, or by an earlier search. */
export function HomeSearch() {
  const { top } = useSafeAreaInsets();
  return (
    <TouchableWithoutFeedback accessible={false} focusable={false} onPress={closeKeyboard}>
      <LinearGradient {...colors.gradientHeader} style={[styles.page, { paddingTop: top }]}>
        <HeaderMainSearch />
        <View style={styles.body}>
          <HomeBody />
        </View>
      </LinearGradient>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, marginTop: 16, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.trueWhite },
});
