import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { ItemEntity } from '@/components/entity/closest/ItemEntity';
import { SkeletonFlatlistEntities } from '@/components/entity/closest/SkeletonFlatlistEntities';
import { FailedRead } from '@/components/molecules/FailedRead';
import { FlatList } from '@/components/molecules/FlatList';
import { NoResult } from '@/components/molecules/NoResult';
import { Button2 } from '@/forms/inputs/Button2';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { availableCards } from './availableCards';
import { TeleconsultationList } from './TeleconsultationList';
import { TlcFilterRow } from './TlcFilterRow';
import { useAvailablePractitioners, type TlcFilters } from './useAvailablePractitioners';
import { useChoosePractitioner } from './useChoosePractitioner';
import type { PlaceFilter } from './usePlaceOfSearch';

interface TeleconsultationPractitionersListProps {
  initialCityFilter?: PlaceFilter | false;
  /** The place is settled, though there may be none. */
  ready?: boolean;
}

/** The place that the screen found is taken where there is none yet: the patient's own choice stays. */
function useTlcFilters(initialCityFilter?: PlaceFilter | false) {
  const [filters, setFilters] = useState<TlcFilters>({
    place: initialCityFilter || undefined,
    isLimited: false,
  });
  const [lastInitial, setLastInitial] = useState(initialCityFilter);
  if (lastInitial !== initialCityFilter) {
    setLastInitial(initialCityFilter);
    if (!initialCityFilter || !filters.place)
      setFilters({ ...filters, place: initialCityFilter || undefined });
  }
  const change = (changes: Partial<TlcFilters>) => setFilters((last) => ({ ...last, ...changes }));
  return [filters, change] as const;
}

export function TeleconsultationPractitionersList({
  initialCityFilter,
  ready = false,
}: TeleconsultationPractitionersListProps) {
  const [filters, change] = useTlcFilters(initialCityFilter);
  const { items, isLoading, failure, refresh, loadMore, hasMore } = useAvailablePractitioners(filters, ready);
  const profile = useAppSelector(({ users }) => users.item?.getDefaultProfile() || undefined);
  const cards = availableCards(items, profile?.referringPractitioner?.cpsId, filters.speciality);
  const choose = useChoosePractitioner();

  if (!ready)
    return (
      <View style={styles.waiting}>
        <Text center>{t('LOADING')}</Text>
      </View>
    );

  const renderEmpty = () => {
    if (isLoading) return <SkeletonFlatlistEntities full />;
    if (failure)
      return <FailedRead testID="TeleconsultationFindImmediate" failure={failure} onRetry={refresh} />;
    return (
      <View style={styles.empty}>
        <NoResult displayMessage={`${t('noPractionerAvailableForImmediateTlc')}.`} />
        <Button2
          outline
          testID="TeleconsultationFindImmediate/Refresh"
          text="Réessayer"
          onPress={refresh}
          style={styles.retry}
        />
      </View>
    );
  };
  const isFiltered = Boolean(filters.place || filters.speciality || filters.isLimited);
  // Nobody gets stuck with a choice that leaves nobody, or that takes long.
  const canFilter = items.length > 0 || isLoading || isFiltered;
  return (
    <View style={styles.page}>
      <FlatList
        data={cards}
        keyExtractor={({ id }, index) => String(id ?? index)}
        renderItem={({ item }) => (
          <ItemEntity
            tlc
            withPratRefuseOldPatientWarning
            item={item}
            onItemPress={choose}
            testID={`TeleconsultationFindImmediate/TlcListPractitioner${item.url}`}
          />
        )}
        headerComponent={
          <View style={styles.header}>
            <TeleconsultationList />
            <Text h4 center>
              {t('TLC_PRAT_AVAILABLE')}
            </Text>
          </View>
        }
        renderListEmptyComponent={renderEmpty()}
        ListFooterComponent={<View style={styles.footer} />}
        isLoading={isLoading}
        paginate={loadMore}
        hasMore={hasMore}
        onRefresh={refresh}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      />
      {canFilter ? <TlcFilterRow {...filters} onChange={change} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { flex: 1 },
  content: {
    alignSelf: 'center',
    width: '100%',
    maxWidth: 600,
    paddingHorizontal: 10,
    // The filters float over the end of the list.
    paddingBottom: 48,
  },
  header: { gap: 16, paddingVertical: 16 },
  empty: { gap: 16 },
  retry: { alignSelf: 'center', paddingHorizontal: 32, backgroundColor: colors.trueWhite },
  footer: { height: 152 },
});
