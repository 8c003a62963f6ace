import { StyleSheet } from 'react-native';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { useGeolocation } from '@/hooks/useGeolocation';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { pharmacyItem } from './pharmacyItem';

/** Opens the pharmacies around the patient; `isHome` gives it the look for a coloured page. */
export function PharmacySearchButton({ isHome = false }: { isHome?: boolean }) {
  const city = useAppSelector(({ mainSearch }) => mainSearch.location.item);
  const [locate, , , , isLoading] = useGeolocation();
  const openPharmacies = () => {
    // The search doesn't wait for the position.
    navigation.navigate('pratician_search', { item: pharmacyItem, city, isFromPosolex: true });
    locate();
  };
  return (
    <Button2
      testID="PharmacySearchButton/SearchPharmacie"
      text={t('PHARMACY_SEARCH')}
      loading={isLoading}
      outline={isHome}
      style={isHome ? styles.onColor : styles.filled}
      styleText={isHome && styles.whiteText}
      onPress={openPharmacies}
    />
  );
}

const styles = StyleSheet.create({
  onColor: {
    alignSelf: 'stretch',
    borderRadius: 20,
    borderColor: 'white',
    backgroundColor: 'rgba(250, 250, 250, 0.3)',
  },
  whiteText: { color: 'white' },
  filled: { width: '90%', alignSelf: 'center' },
});
