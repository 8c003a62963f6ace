/*
 * Shows cards as a vertical list, as a sideways carousel, or as a skeleton while they load. Free
 * slots come from one hook: the vertical list asks through the rows that become viewable, the
 * carousel through an effect over all its data. Both layouts share one render function, which
 * joins a card with its answer into the state that the card shows.
 */
import { useEffect, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { FlatList, type FlatListProps } from '@/components/molecules/FlatList';
import type { CardHcd } from '@/models/CardHcd';
import type { SearchObject } from './CardHcdExpertiseTag';
import { closestState } from './closestAvailability';
import { ColumnCarousel } from './ColumnCarousel';
import { ItemEntity } from './ItemEntity';
import { SkeletonFlatlistEntities } from './SkeletonFlatlistEntities';
import { useClosestAvailabilities } from './useClosestAvailabilities';

export interface FlatListEntitiesProps extends Omit<
  FlatListProps<CardHcd>,
  'renderItem' | 'data' | 'headerComponent'
> {
  data: readonly CardHcd[];
  onItemPress: (item: CardHcd) => void;
  headerComponent?: ReactElement | null;
  footerComponent?: ReactElement | null;
  emptyComponent?: ReactElement | null;
  /** The cards fade in, one after the other with `animationDelay`. */
  animate?: boolean;
  animationDelay?: boolean;
  isTlc?: boolean;
  withPratRefuseOldPatientWarning?: boolean;
  /** What was searched. */
  speciality?: SearchObject;
  columnCarousel?: boolean;
}

/**
 * A row counts as viewable once 5 percent of it shows, without a minimum time, because the hook
 * has its own timer for cards at rest. It stands outside the component since React Native's list
 * does not support a config that changes between renders.
 */
const viewability = { itemVisiblePercentThreshold: 5, minimumViewTime: 0, waitForInteraction: false };
/**
 * A card without an id is keyed by its position, so its key changes when it moves.
 */
const keyOf = ({ id }: CardHcd, index: number) => String(id ?? index);

/** The rows that a list draws first. Those that come by scrolling are wanted at once. */
const FIRST_ROWS = 10;
/**
 * With animationDelay the card at index 3 waits 500 + 30 * 3 = 590 ms; without it the first ten
 * all wait 500. From index 10 on there is no delay value, and so no animation.
 */
const FIRST_DELAY = 500;
const NEXT_DELAY = 30;

/** Practitioners and centres, each with its first free slot, which the list asks for as they come into view. */
export function FlatListEntities({
  data,
  onItemPress,
  isLoading = false,
  paginate,
  headerComponent,
  footerComponent,
  emptyComponent = null,
  animate = false,
  animationDelay = false,
  isTlc = false,
  withPratRefuseOldPatientWarning = false,
  speciality,
  columnCarousel = false,
  testID = '',
  ...rest
}: FlatListEntitiesProps) {
  // The list gets answers as extraData: the data array stays the same when an answer arrives, so
  // rows already drawn would otherwise not show it.
  const { answers, answerOf, onViewableItemsChanged, ask } = useClosestAvailabilities();

  // All columns stand at once, so no list tells what comes into view.
  useEffect(() => {
    if (columnCarousel) data.forEach((card) => void ask(card));
  }, [columnCarousel, data, ask]);

  const renderCard = (item: CardHcd, index: number) => (
    <ItemEntity
      key={keyOf(item, index)}
      item={item}
      onItemPress={onItemPress}
      closest={closestState(item, answerOf(item))}
      tlc={isTlc}
      animationDelay={
        animate && !columnCarousel && index < FIRST_ROWS
          ? FIRST_DELAY + (animationDelay ? NEXT_DELAY * index : 0)
          : undefined
      }
      withPratRefuseOldPatientWarning={withPratRefuseOldPatientWarning}
      speciality={speciality}
      testID={`FlatListEntities/${testID}${index}`}
    />
  );

  // Loading a further page keeps the rows on screen and leaves the list to show isLoading. This
  // return has to stay below the hooks, which React needs in the same order on each render.
  if (isLoading && !(paginate && data.length > 0)) return <SkeletonFlatlistEntities full={!columnCarousel} />;
  // The carousel takes only the data and the render function; header, footer, empty component and
  // the remaining list props have no effect here.
  if (columnCarousel) return <ColumnCarousel data={data} renderItem={renderCard} />;
  return (
    <FlatList
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.content}
      {...rest}
      data={data}
      extraData={answers}
      renderItem={({ item, index }) => renderCard(item, index)}
      keyExtractor={keyOf}
      isLoading={isLoading}
      paginate={paginate}
      headerComponent={
        <>
          {headerComponent}
          <View style={styles.band} />
        </>
      }
      ListFooterComponent={footerComponent}
      renderListEmptyComponent={emptyComponent}
      viewabilityConfig={viewability}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}

const styles = StyleSheet.create({ content: { paddingHorizontal: 10 }, band: { height: 10 } });
