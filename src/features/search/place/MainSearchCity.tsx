/*
 * Shows the text field for a city and, below it, one of two bodies: the found places while there
 * is text, otherwise the row for the device's position and the recent places. It keeps no state:
 * text and focus come from `usePatSearchInputs`, the handlers and lists from the `picker` props. A
 * press on a found place and one on a recent place both end in `onItemPress`.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { ScrollView } from '@/components/atoms/ScrollView';
import { RowIcon } from '@/components/molecules/RowIcon';
import { refCitySearchBar } from '@/services/handles';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { touchSquare } from '@/theme/metrics';
import { focusArea } from '../focusArea';
import { RecentSearchFlatList } from '../recents/RecentSearchFlatList';
import { usePatSearchInputs } from '../usePatSearchInputs';
import { PlaceList } from './PlaceList';
import type { useCityRecentSearch } from './useCityRecentSearch';

/**
 * Also the field's accessible name, so that it keeps one after typed text has replaced the
 * placeholder.
 */
const PLACEHOLDER = 'Saisissez une ville';

/** Three ways to a place: its name, the device's position, and the last ones. */
export function MainSearchCity(picker: ReturnType<typeof useCityRecentSearch>) {
  const { values, focus } = usePatSearchInputs();
  // An empty string is what brings the position row and the recent places back, so emptying the
  // text is enough to leave the found ones.
  const text = values.locationValue;
  // The blur handler goes in here and not on the input. Of what comes back, `area` belongs on the
  // surrounding view and `field` on the input, so both have to be spread.
  const { area, field } = focusArea(picker.handleOnBlurCityInput);
  return (
    <View {...area} style={styles.content}>
      <View style={styles.bar}>
        <Icon name="search" size={22} color={colors.primary} />
        <TextInput
          ref={(input) => {
            // Lets `handleResetInputValue` focus the field from outside this component. React
            // calls this with null on unmount, so the handle does not outlive the field.
            refCitySearchBar.current = input;
          }}
          {...field}
          testID="CitySearchSheet/input"
          accessibilityLabel={PLACEHOLDER}
          inputMode="search"
          autoCorrect={false}
          value={text}
          placeholder={PLACEHOLDER}
          placeholderTextColor={colors.searchGrey}
          selectionColor={colors.primary}
          underlineColorAndroid="transparent"
          onFocus={picker.handleFocusCityInput}
          onChangeText={picker.onSearchTextChange}
          style={styles.input}
        />
        {focus.locationInputIsFocus && text ? (
          <Icon
            name="close-circle"
            size={20}
            color={colors.searchGrey}
            testID="CitySearchSheet/clear"
            accessibilityLabel="Effacer la ville"
            pressContainerStyle={styles.clear}
            onPress={picker.handleResetInputValue}
          />
        ) : null}
      </View>
      {text ? (
        <PlaceList
          {...picker.placeSearch}
          text={text}
          // Without the keyboard the text goes, and the list that the finger drags with it.
          keyboardDismissMode="none"
          onPress={picker.onItemPress}
        />
      ) : (
        <ScrollView keyboardShouldPersistTaps="handled">
          <RowIcon
            iconName="pin"
            iconColor={colors.primary}
            text={picker.geoLocationCity || t('aroundMe')}
            onPress={picker.handleGetUserLocation}
          />
          <RecentSearchFlatList recentSearch={picker.recents} navigate={picker.onItemPress} />
        </ScrollView>
      )}
    </View>
  );
}

/**
 * `minWidth: 0` lets the input shrink within the bar; in browsers a text field would otherwise
 * keep its own minimum width and push the clear icon outwards.
 */
const styles = StyleSheet.create({
  content: { flex: 1 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    marginVertical: 8,
    marginHorizontal: 16,
    paddingLeft: 8,
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: 24,
  },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingHorizontal: 8,
    paddingVertical: 0,
    // The bar itself shows where one types; browsers would draw a frame.
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    color: colors.txtDarkGrey,
  },
  clear: touchSquare,
});
