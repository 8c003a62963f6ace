/*
 * Shows a banner that starts a practitioner search for vaccination centres, or nothing if the
 * given item is such a search already. A press locates the device and opens the results around the
 * city found. Where `useIsNotHuawei` is false, the city screen opens instead and receives the same
 * item.
 */
import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { Button2 } from '@/forms/inputs/Button2';
import { useIsNotHuawei } from '@/hooks/googleServices';
import { useGeolocation } from '@/hooks/useGeolocation';
import { getRouteName, navigation } from '@/navigation/navigation';
import { CITY_SEARCH, HOME, PRATICIAN_SEARCH } from '@/navigation/routes';
import { t } from '@/services/translation';
import type { SearchedPlace } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';

/**
 * A ready-made search item. Its code makes `isVaccineCovid` true, so the banner disappears once
 * this item is the one searched.
 */
const vaccinationCenters = {
  id: '5f0000000000000000000001',
  objectID: '5f0000000000000000000001',
  name: 'Centre de vaccination',
  label: 'Centre de vaccination',
  code: 'VAC01',
  shortName: 'centre-de-vaccination',
  objectType: 'speciality',
  target: 'CENTER',
  weight: 1,
  keywords: null,
  externalId: null,
};

/**
 * One matching mark is enough; the item above matches by its code alone, as its short name is
 * neither of the two. An undefined item gives false, while null is not accepted.
 */
export const isVaccineCovid = ({ code, shortName }: AnyRecord = {}): boolean =>
  code === 'VAC01' || shortName === 'vaccination' || shortName === 'vaccination-anti-covid-19';

/** Offers the vaccination centres around the patient, unless they are searched already. */
export function CovidVaccineBanner({ item }: { item: AnyRecord }) {
  const canLocate = useIsNotHuawei();
  const [handleGetPosition, , , , isLoading] = useGeolocation();
  if (isVaccineCovid(item)) return null;

  // Locating takes time, so the route is read when the city arrives, not at the press. Results
  // already open are replaced, so that going back does not lead to the former search; from the
  // home screen the results are pushed. On any other route nothing opens, as the patient has moved
  // on.
  const handleOnAddress = (city: SearchedPlace) => {
    const params = { item: vaccinationCenters, city, isVaccine: true };
    const route = getRouteName();
    if (route === PRATICIAN_SEARCH) navigation.replace(PRATICIAN_SEARCH, params);
    else if (route === HOME) navigation.push(PRATICIAN_SEARCH, params);
  };
  return (
    <View style={styles.banner}>
      <Text bold center white>
        {t('HOME_COVID_BANNER_FIRST')}
      </Text>
      <Button2
        testID="CovidVaccineBanner"
        text={t('HOME_COVID_BANNER_BUTTON')}
        loading={isLoading}
        onPress={() => {
          if (canLocate) handleGetPosition(handleOnAddress);
          else navigation.push(CITY_SEARCH, { item: vaccinationCenters });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { gap: 10, padding: 14, borderRadius: 8, backgroundColor: colors.primary },
});
