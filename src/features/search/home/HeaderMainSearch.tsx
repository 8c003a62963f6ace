import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { addressesActions } from '@core/addresses/addressesActions';
import { serialActions } from '@core/serial/serialActions';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { PatHeaderMainSearchInputConsultationReason } from '@/services/handles';
import { t } from '@/services/translation';
import { searchActions, type SearchInput } from '@/store/slices/mainSearch';
import { colors } from '@/theme/colors';
import { MainSearchBar } from '../MainSearchBar';
import { useFilters } from '../useFilters';
import { usePatSearchAnimations } from '../usePatSearchAnimations';
import { usePatSearchResults } from '../usePatSearchResults';

const { entity, hcdItem } = searchActions;
const blurBar = () => PatHeaderMainSearchInputConsultationReason.current?.blur();

/** The search bar of the home, with the way back out of a search at its left. */
export function HeaderMainSearch() {
  const dispatch = useAppDispatch();
  const search = useAppSelector(({ mainSearch }) => mainSearch.entity);
  const { display, inputValue, isFocus } = search;
  const { isSearchResult, handleOnBlur, handleOnChange, handleResetInputValue, handleResetFocus } =
    usePatSearchResults();
  const { handleDeleteFilters } = useFilters();
  const animations = usePatSearchAnimations();

  const hideUnlessOpen = useEffectEvent(({ display }: SearchInput) => {
    if (!display) animations.hideAnimatedSearchIconSearchStyle();
  });
  useEffect(() => hideUnlessOpen(search), [search]);

  // The results write the name of what is searched into the bar. It isn't the home's own text, unless one was typed here.
  const isInFront = useIsFocused();
  const dropForeignText = useEffectEvent(() => {
    if (!display && inputValue !== '') handleOnChange('');
  });
  useEffect(() => {
    if (isInFront) dropForeignText();
  }, [isInFront]);

  const handleFocusEntityInput = () => {
    animations.displayAnimatedIconSearchStyle();
    // Opened first, as the icon hides at every change of a search that isn't.
    dispatch(serialActions.serial([() => entity.setDisplay(true), () => entity.setFocus(true)]));
  };

  const handleClose = () => {
    const leave = [blurBar, () => animations.hideAnimatedSearchIconSearchStyle()];
    if (isSearchResult) {
      const forgetPick = [
        () => hcdItem.setItem(false),
        () => addressesActions.setItems([]),
        () => addressesActions.setItem({}),
      ];
      dispatch(serialActions.serial([entity.resetAll, handleDeleteFilters, ...forgetPick, ...leave]));
    } else if (display && inputValue === '') {
      dispatch(serialActions.serial([entity.resetAll, handleDeleteFilters, ...leave]));
    } else if (inputValue !== '') {
      const clear = () => entity.setInputValue('');
      dispatch(serialActions.serial([() => entity.setDisplay(true), handleDeleteFilters, blurBar, clear]));
    }
  };

  const isTyping = isFocus && inputValue !== '';
  const act = isTyping ? handleResetFocus : handleClose;
  // A browser takes the focus from the field between a press and its end, and the icon would change under the finger.
  const pressed = useRef<() => void>(undefined);
  return (
    <View style={styles.row}>
      <Animated.View style={[styles.slot, animations.animatedIconSearchStyle]}>
        <TouchableOpacity
          testID={isTyping ? 'inputSearch/icon/cancel' : 'inputSearch/icon/back'}
          accessibilityLabel={isTyping ? 'Effacer et fermer le clavier' : 'Fermer la recherche'}
          disabled={!display}
          aria-hidden={!display}
          hitSlop={7}
          onPressIn={() => {
            pressed.current = act;
          }}
          onPress={() => {
            (pressed.current ?? act)();
            pressed.current = undefined;
          }}
        >
          <Icon
            name={isTyping ? 'arrow-back' : 'close'}
            size={30}
            color={colors.trueWhite}
            style={styles.icon}
          />
        </TouchableOpacity>
      </Animated.View>
      <Animated.View style={[styles.bar, animations.animatedInputSearchContainerStyle]}>
        <MainSearchBar
          testID="entity"
          iconName="search"
          iconRightName="close-circle"
          placeholder={t('HOME_SEARCH__USER_CONNECTED')}
          value={inputValue}
          onFocus={handleFocusEntityInput}
          onBlur={handleOnBlur}
          onChange={handleOnChange}
          onPressIconRight={handleResetInputValue}
          style={styles.field}
        />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', marginTop: 10 },
  slot: { alignItems: 'center', justifyContent: 'center', height: 48, overflow: 'hidden' },
  icon: { padding: 0 },
  bar: { flex: 1, paddingRight: 16 },
  field: { marginVertical: 0 },
});
