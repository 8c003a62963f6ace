import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { NoResult } from '@/components/molecules/NoResult';
import { useAppSelector } from '@/hooks/store';
import { t } from '@/services/translation';
import { SkeletonNewFlatlistEntities } from './SkeletonNewFlatlistEntities';

export interface EmptyEntitiesProps {
  header: ReactNode;
  isLoading: boolean;
  message: ReactNode;
}

/** A list without rows: they are on their way, or there are none. */
export function EmptyEntities({ header, isLoading, message }: EmptyEntitiesProps) {
  const hasCity = useAppSelector(({ mainSearch: { location } }) =>
    Boolean(location.item && location.item.city),
  );
  const text = t(hasCity ? 'noResultFoundPratSearch' : 'noCityFilterSelectedPratSearch');
  return (
    <ScrollView>
      {header}
      {isLoading ? (
        <SkeletonNewFlatlistEntities />
      ) : (
        (message ?? <NoResult displayMessage={text} styleContainer={styles.noResult} />)
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ noResult: { justifyContent: 'flex-start', paddingBottom: 100 } });
