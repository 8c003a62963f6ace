import { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Text } from '@/components/atoms/Text';
import { FailedRead } from '@/components/molecules/FailedRead';
import { FlatListEntities } from '@/components/entity/closest/FlatListEntities';
import { NoResult } from '@/components/molecules/NoResult';
import { heightBottomTab } from '@/components/organisms/TabBar';
import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { CovidVaccineBanner } from './CovidVaccineBanner';
import { contractArticle } from './searchPlace';
import type { usePractitionerSearch } from './usePractitionerSearch';

interface PraticianSearchResultProps {
  search: ReturnType<typeof usePractitionerSearch>;
  /** What is searched. */
  item: AnyRecord;
  onItemPress: (card: CardHcd) => void;
  handleChangeCity: () => void;
  /** What stands there when nobody is found. */
  noResult?: ReactElement;
  /** A sheet moves with the list in it. */
  isInSheet?: boolean;
}

/** The practitioners and centres found, under the place where they were looked for. */
export function PraticianSearchResult({
  search,
  item,
  onItemPress,
  handleChangeCity,
  noResult = <NoResult displayMessage={t('noResultFoundPratSearch')} />,
  isInSheet = true,
}: PraticianSearchResultProps) {
  const { items, place, failure, page, isLoading, isFirstPageLoading, fetchMore, retry } = search;
  const renderScroll = useBottomSheetScrollableCreator();
  const isReason = useAppSelector(({ suggestions }) => suggestions.item?.type === 'CONSULTATION_REASON');

  const modifyCity = (
    <Text underline center onPress={handleChangeCity} style={styles.link}>
      {t('MODIFY_CITY')}
    </Text>
  );
  const names = { specialty: item.name, location: place?.city || '...' };
  const title =
    // One has an appointment with somebody, not with a pharmacy.
    item.target === 'CENTER'
      ? [names.specialty, place?.city].filter(Boolean).join(' à ')
      : t(isReason ? 'praticianSearchBySpeciality' : 'takeAppointmentWithX', names);
  const failed = failure && page === 0 ? <FailedRead failure={failure} onRetry={retry} /> : null;
  const header = (
    <View style={styles.header}>
      <CovidVaccineBanner item={item} />
      <Text bold center style={styles.title}>
        {contractArticle(title)}
      </Text>
      {modifyCity}
      {failed}
    </View>
  );
  return (
    <FlatListEntities
      data={items}
      // A centre's card counts its practitioners of the speciality. What the centre itself offers has none.
      speciality={item.target === 'CENTER' ? undefined : item}
      animate
      animationDelay
      isLoading={isLoading}
      // Without it, a list that loads gives way to its placeholder, as it has to for a new search.
      paginate={isFirstPageLoading ? undefined : fetchMore}
      hasMore
      onItemPress={onItemPress}
      headerComponent={items.length > 0 ? header : null}
      footerComponent={<View style={styles.end} />}
      contentContainerStyle={styles.list}
      renderScrollComponent={isInSheet ? renderScroll : undefined}
      onRefresh={null}
      emptyComponent={
        failed ?? (
          <View style={styles.empty}>
            {noResult}
            {modifyCity}
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  header: { gap: 8, paddingTop: 10 },
  title: { fontSize: 16, color: colors.txtDarkGrey },
  link: {
    alignSelf: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 12,
    lineHeight: TOUCH_TARGET,
    color: colors.secondary,
  },
  empty: { paddingTop: 20 },
  // The tab bar lies over its end, and the buttons above that.
  list: { paddingHorizontal: 10, paddingBottom: heightBottomTab + 10 },
  end: { height: 80 },
});
