// Only the gallery uses this file.
import dayjs from 'dayjs';
import { useMemo, useRef } from 'react';
import { FlatList, type FlatListProps } from './FlatList';

interface DatedItem {
  creationDate: string | number | Date;
}
export type SectionRow<Item> = Item | { title: string; id: string } | { empty: number; id?: string };

/** Days from the newest on, for a grid of two columns: a day's title fills a row, and so does a lone last item. */
export function buildRows<Item extends DatedItem>(items: readonly Item[]): SectionRow<Item>[] {
  const days = new Map<string, Item[]>();
  const newestFirst = items.toSorted(
    (a, b) => dayjs(b.creationDate).valueOf() - dayjs(a.creationDate).valueOf(),
  );
  for (const item of newestFirst) {
    const day = dayjs(item.creationDate).format('YYYY-MM-DD');
    days.set(day, [...(days.get(day) ?? []), item]);
  }

  const rows: SectionRow<Item>[] = [];
  let counter = -1;
  for (const [day, dayItems] of days) {
    counter += 2;
    rows.push({ title: day, id: day }, { empty: counter, id: `Empty-${day}` });
    dayItems.forEach((item, index) => {
      counter += 1;
      if (index === dayItems.length - 1 && dayItems.length % 2 === 1) rows.push({ empty: counter });
      rows.push(item);
    });
  }
  return rows;
}

export interface SectionListProps<Item> extends Omit<
  FlatListProps<SectionRow<Item>>,
  'data' | 'onEndReached'
> {
  data: readonly Item[];
  /** Called at most once for each scroll that the user starts. */
  onEndReached?: () => void;
}

export function SectionList<Item extends DatedItem>({ data, onEndReached, ...rest }: SectionListProps<Item>) {
  const rows = useMemo(() => buildRows(data), [data]);
  const isArmed = useRef(false);
  return (
    <FlatList
      {...rest}
      data={rows}
      onEndReachedThreshold={0.5}
      onMomentumScrollBegin={() => {
        isArmed.current = true;
      }}
      onEndReached={() => {
        if (isArmed.current) onEndReached?.();
        isArmed.current = false;
      }}
    />
  );
}
