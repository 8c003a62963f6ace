import { useRoute, type RouteProp } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AnyRecord } from '@core/types';
import { get } from '@core/utils/records';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { useAppSelector } from '@/hooks/store';
import { navigation } from '@/navigation/navigation';
import type { RouteParams } from '@/navigation/routeParams';
import { MODAL_ADDRESS_MANUAL_FORM } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { formsV2 } from '@/theme/formStyles';
import { sizes } from '@/theme/metrics';
import { AboveKeyboard } from '../AboveKeyboard';
import { Button2 } from '../inputs/Button2';
import { Input } from '../inputs/Input';
import { ModalColorTemplate } from './ModalColorTemplate';

const SEARCH_DELAY = 200;
const NO_ITEMS: AnyRecord[] = [];

/** The search behind a field: what is picked here goes back into the form. */
export function SearchList() {
  const { params } = useRoute<RouteProp<RouteParams, 'modal_search_list'>>();
  const { pageTitle, renderItem, searchResultStorePath, searchFunction, cleanFunction } = params;
  const { value, handleSelect, form } = params;
  const insets = useSafeAreaInsets();
  const frame = useRef<View>(null);
  const items = useAppSelector((state): AnyRecord[] => get(state, searchResultStorePath ?? '') || NO_ITEMS);

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const search = useCallback(
    (text = '') => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        if (text.trim()) searchFunction?.(text);
      }, SEARCH_DELAY);
    },
    [searchFunction],
  );
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      cleanFunction?.();
    },
    [cleanFunction],
  );

  return (
    <ModalColorTemplate title={pageTitle}>
      <AboveKeyboard frame={frame} style={styles.page}>
        <View style={styles.search}>
          <Input
            testID="SearchList/Input"
            placeholder={params.placeholder ?? 'Recherche'}
            value={value}
            onChangeText={search}
            autoFocus
            autoCorrect={false}
            returnKeyType="search"
            renderLeftIcon={() => <Icon name="search" size={20} color={colors.grey} />}
          />
        </View>
        <FlatList
          data={items}
          keyExtractor={(_item, index) => String(index)}
          renderItem={({ item }) => <>{renderItem(item)}</>}
          ItemSeparatorComponent={Separator}
          keyboardShouldPersistTaps="handled"
          style={styles.list}
        />
        <Button2
          testID="SearchList/ManualAddress"
          accessibilityLabel={t('ADD_MANUAL_ADDRESS_BUTTON')}
          style={[styles.manual, { marginBottom: insets.bottom + 16 }]}
          onPress={() => navigation.navigate(MODAL_ADDRESS_MANUAL_FORM, { form, handleSelect })}
        >
          <Icon name="pin" size={20} color={colors.trueWhite} />
          <Text style={styles.manualText}>{t('ADD_MANUAL_ADDRESS_BUTTON')}</Text>
        </Button2>
      </AboveKeyboard>
    </ModalColorTemplate>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 20 },
  search: { ...formsV2.containerInput, marginTop: 12, marginBottom: 8 },
  list: { flex: 1 },
  manual: { marginTop: 12 },
  manualText: { fontFamily: fonts.semiBold, fontSize: sizes.smallFont, color: colors.trueWhite },
});
