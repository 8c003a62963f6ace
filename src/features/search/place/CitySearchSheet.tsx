import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { MainSearchCity } from './MainSearchCity';
import { useCityRecentSearch } from './useCityRecentSearch';

/** Asks where to search. What is chosen becomes the place of the search. */
export function CitySearchSheet() {
  const picker = useCityRecentSearch();
  return (
    <View style={styles.sheet}>
      <View style={styles.head}>
        <Text h3 center style={styles.title}>
          Où cherchez-vous ?
        </Text>
        <Icon
          name="close"
          size={24}
          color={colors.black}
          testID="CitySearchSheet/close"
          pressContainerStyle={styles.close}
          onPress={picker.handleCloseBottomSheet}
        />
      </View>
      <MainSearchCity {...picker} />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { flex: 1 },
  head: { minHeight: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: 54 },
  title: { color: colors.txtBlack },
  close: {
    position: 'absolute',
    top: 0,
    right: 8,
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
