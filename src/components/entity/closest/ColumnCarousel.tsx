/*
 * Lays items out in pages as wide as the window, three stacked on each, and swipes between them
 * sideways. The items are cut into chunks and each chunk becomes one page. While scrolling, the
 * offset gives the page whose dot is lit; a single page has no dots.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { DotList } from './DotList';

const ROWS = 3;
const MARGIN = 7.5;

export function splitArrayIntoChunksOfLen<Item>(items: readonly Item[] = [], length: number): Item[][] {
  // Rounding up keeps a shorter last chunk: 7 items at length 3 give chunks of 3, 3 and 1. An
  // empty or undefined list gives no chunks.
  const count = Math.ceil(items.length / length);
  return Array.from({ length: count }, (_, index) => items.slice(index * length, (index + 1) * length));
}

export interface ColumnCarouselProps<Item> {
  data: readonly Item[];
  renderItem: (item: Item, index: number) => ReactNode;
}

/** Cards in columns of three, one column a page. */
export function ColumnCarousel<Item>({ data, renderItem }: ColumnCarouselProps<Item>) {
  // Both the width of a page and the divisor of the scroll offset, so the two must stay equal: at
  // 400, an offset of 620 is 1.55 and rounds to page 2.
  const { width } = useWindowDimensions();
  const [page, setPage] = useState(0);
  const columns = splitArrayIntoChunksOfLen(data, ROWS);
  return (
    <View>
      <ScrollView
        horizontal
        pagingEnabled
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => setPage(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {columns.map((items, column) => (
          <View key={column} style={[styles.column, { width }]}>
            {items.map((item, row) => renderItem(item, column * ROWS + row))}
          </View>
        ))}
      </ScrollView>
      {columns.length > 1 ? <DotList number={columns.length} selected={page} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ column: { paddingHorizontal: MARGIN } });
