import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Spinner } from '@/components/atoms/Spinner';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { HeaderSearchBar } from '@/components/molecules/HeaderSearchBar';
import { NoResult } from '@/components/molecules/NoResult';
import { navigation } from '@/navigation/navigation';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import type { DrugSearchHit } from './drugDatabase';
import { DrugList } from './DrugList';
import { useDrugSearch } from './useDrugs';

/** In milliseconds; a shorter one is still typing. */
const PAUSE = 1000;

function useSettledText(text: string): string {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(text), PAUSE);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
}

const openDrug = ({ idProduit }: DrugSearchHit) => {
  Keyboard.dismiss();
  navigation.navigate('medication_details', { drugId: idProduit });
};

/** Finds a drug by its name. */
export function SearchMedication() {
  const [text, setText] = useState('');
  const { hits, error, isFetching, search } = useDrugSearch(text);
  const settledText = useSettledText(text);
  const searchNow = useEffectEvent(() => void search());
  // oxlint-disable-next-line react/exhaustive-effect-dependencies -- Each settled text is searched, the empty one at first.
  useEffect(() => searchNow(), [settledText]);

  const isAsked = text !== '';
  const hasFailed = error !== null && !isFetching;
  const hasFoundNothing = settledText !== '' && hits?.length === 0 && !isFetching && !hasFailed;
  return (
    <View style={styles.page}>
      <HeaderSearchBar
        testID="MedicationSearch/HeaderSearchBar"
        placeholder={t('MEDICATION_SEARCH')}
        value={text}
        onChangeText={setText}
      />
      {isAsked ? null : (
        <Text center style={styles.hint}>
          {t('USE_SEARCH_BAR_MEDICATION')}
        </Text>
      )}
      {isAsked && hasFailed ? <FailedRead failure={error} onRetry={() => void search()} /> : null}
      {isAsked && hasFoundNothing ? (
        <NoResult displayMessage={t('NO_MEDICATION_FOUND')} styleContainer={styles.nothing} />
      ) : null}
      {isFetching ? <Spinner color={colors.primary} style={styles.spinner} /> : null}
      {isAsked && !isFetching && !hasFoundNothing ? <DrugList hits={hits} onPress={openDrug} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  hint: { margin: 24, fontSize: normalize(13), color: colors.txtDarkGrey },
  // Above the keyboard.
  nothing: { justifyContent: 'flex-start', paddingTop: 24 },
  spinner: { marginTop: 24 },
});
