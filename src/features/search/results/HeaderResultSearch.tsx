import { StyleSheet, View } from 'react-native';
import { addressesActions } from '@core/addresses/addressesActions';
import { Icon } from '@/components/atoms/Icon';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import { PatHeaderMainSearchInputConsultationReason } from '@/services/handles';
import { t } from '@/services/translation';
import { searchActions } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';
import { touchSquare } from '@/theme/metrics';
import { MainSearchBar } from '../MainSearchBar';
import { useFilters } from '../useFilters';
import { useSearchBarHandlers } from '../useSearchBarHandlers';
import { useRestoredText } from './useResultSearch';

const { entity, map } = searchActions;

/** What is searched, above its results: to change it, or to go back. */
export function HeaderResultSearch() {
  const dispatch = useAppDispatch();
  const { inputValue, isFocus: isTyping } = useAppSelector(({ mainSearch }) => mainSearch.entity);
  const { handleOnChange, handleResetInputValue } = useSearchBarHandlers();
  const { handleDeleteFilters } = useFilters();
  const restoreText = useRestoredText();

  const handleClose = () => {
    restoreText();
    dispatch(entity.setFocus(false));
    PatHeaderMainSearchInputConsultationReason.current?.blur();
  };
  const handleBack = () => {
    dispatch(entity.setFocus(false));
    dispatch(entity.setInputValue(''));
    void handleDeleteFilters();
    dispatch(addressesActions.setItems([]));
    dispatch(addressesActions.setItem({}));
    dispatch(map.setShowMap(false));
    navigation.pop();
  };

  return (
    <View style={styles.header}>
      <Icon
        name={isTyping ? 'close' : 'arrow-back'}
        size={30}
        color={colors.trueWhite}
        testID={isTyping ? 'HeaderResultSearch/close' : 'HeaderResultSearch/back'}
        accessibilityLabel={isTyping ? 'Fermer les suggestions' : 'Retour'}
        pressContainerStyle={styles.icon}
        onPress={isTyping ? handleClose : handleBack}
      />
      <MainSearchBar
        testID="result"
        iconName="search"
        iconRightName="close-circle"
        placeholder={t('HOME_SEARCH__USER_CONNECTED')}
        value={inputValue}
        onFocus={() => dispatch(entity.setFocus(true))}
        onChange={handleOnChange}
        onPressIconRight={handleResetInputValue}
        // On phones the first tap on a suggestion only closes the keyboard: they have to outlast the field's focus.
      />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingLeft: 4, paddingRight: 16 },
  icon: touchSquare,
});
