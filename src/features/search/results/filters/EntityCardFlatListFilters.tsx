/*
 * Draws the head of the result list: two outlined buttons side by side and a heading under them.
 * One button names the searched place and opens the city sheet, the other counts the applied
 * filters and opens the filter sheet. Place and number are read from the store, so a choice stored
 * by either sheet shows up here without a callback between them.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BadgeNumber } from '@/components/atoms/BadgeNumber';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/services/translation';
import type { SearchedPlace } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';
import { countFilters } from '../../filters';
import { CitySearchSheet } from '../../place/CitySearchSheet';
import { isLocatingSelector } from '../../selectors';
import { showSearchSheet } from '../searchSheet';
import { Filters } from './Filters';

/** A place without a city is the device's position. */
function placeLabel(place: SearchedPlace | false): string {
  // Only a city that is strictly null counts as the device's position. A place of false, or one
  // whose city is undefined or empty, falls through to the next line and gives the text that asks
  // where.
  if (place && place.city === null) return t('aroundMe');
  return (place && place.city) || t('where');
}

interface HeaderButtonProps {
  testID: string;
  label: string;
  spoken: string;
  onPress: () => void;
  children?: ReactNode;
}

/**
 * The label is cut to one line, so the spoken text is passed separately and can say more than what
 * fits. Children stand after the label, which shrinks to leave them room.
 */
const HeaderButton = ({ testID, label, spoken, onPress, children }: HeaderButtonProps) => (
  <TouchableOpacity testID={testID} accessibilityLabel={spoken} style={styles.button} onPress={onPress}>
    <Typography numberOfLines={1} fontSize={14} fontFamily={fonts.semiBold} style={styles.label}>
      {label}
    </Typography>
    {children}
  </TouchableOpacity>
);

/** Above the results: where they are, and what narrows them. */
export const EntityCardFlatListFilters = memo(function EntityCardFlatListFilters() {
  // The component takes no props, so memo keeps it from rendering again with its parent; the store
  // values selected here are what renews it.
  const isLocating = useAppSelector(isLocatingSelector);
  const chosen = useAppSelector(({ mainSearch }) => mainSearch.location.item);
  // Locating goes before the stored place, which may still be the former one, or false, until the
  // position is known.
  const place = isLocating ? t('aroundMe') : placeLabel(chosen);
  // Of the choices themselves: whatever hides practitioners has to show, however it came to be chosen.
  const number = useAppSelector(({ global }) => countFilters(global));
  // The filter button speaks its count as well as showing it in the badge: at 0 the title alone,
  // at 1 the title with "1 appliqué", at 3 with "3 appliqués".
  return (
    <>
      <View style={styles.buttons}>
        <HeaderButton
          testID="EntityCardFlatListFilters/place"
          label={place}
          spoken={`Lieu de la recherche : ${place}`}
          onPress={() => showSearchSheet(<CitySearchSheet />)}
        />
        <HeaderButton
          testID="EntityCardFlatListFilters/filters"
          label={t('filters')}
          spoken={number > 0 ? `${t('filters')}, ${number} appliqué${number > 1 ? 's' : ''}` : t('filters')}
          onPress={() => showSearchSheet(<Filters />)}
        >
          <BadgeNumber number={number} styles={styles.badge} />
        </HeaderButton>
      </View>
      <Text bold accessibilityRole="header" style={styles.title}>
        {t('HOME_SEARCH_RESULTS')}
      </Text>
    </>
  );
});

/**
 * HeaderButton, further up, reads this constant only when it renders, and by then the whole module
 * has run.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, paddingTop: 4, paddingHorizontal: 16 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: 22,
  },
  label: { flexShrink: 1 },
  badge: { backgroundColor: colors.primary },
  title: { marginTop: 12, marginHorizontal: 16, fontSize: 16, color: colors.txtBlack },
});
