import { useRoute, type RouteProp } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AnyRecord, RequestFailure } from '@core/types';
import { get } from '@core/utils/records';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { Typography } from '@/components/atoms/Typography';
import { FailedRead } from '@/components/molecules/FailedRead';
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

  /** How the newest search ended, when it has nothing to show. */
  const [outcome, setOutcome] = useState<{ text: string; failure?: RequestFailure }>();
  const ask = useCallback(
    (text: string) =>
      searchFunction?.(text, {
        onSuccess: (found) => setOutcome(found?.length === 0 ? { text } : undefined),
        onError: (failure) => setOutcome({ text, failure }),
      }),
    [searchFunction],
  );
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const search = useCallback(
    (text = '') => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        if (text.trim()) ask(text);
      }, SEARCH_DELAY);
    },
    [ask],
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
        {outcome?.failure ? <FailedRead failure={outcome.failure} onRetry={() => ask(outcome.text)} /> : null}
        {outcome && !outcome.failure ? (
          <Typography fontSize={14} accessibilityRole="alert" style={styles.none}>
            {t('noResult')}
          </Typography>
        ) : null}
        <FlatList
          // The places of an earlier text are no answer to this one.
          data={outcome ? NO_ITEMS : items}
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
  none: { padding: 24, textAlign: 'center' },
  manual: { marginTop: 12 },
  manualText: { fontFamily: fonts.semiBold, fontSize: sizes.smallFont, color: colors.trueWhite },
});
