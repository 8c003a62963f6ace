import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { placePosition } from '@/components/entity/page/place';
import { useAppSelector } from '@/hooks/store';
import type { CardHcd } from '@/models/CardHcd';
import type { MapHandle } from '@/platform/map/types';
import { refMapSearchResult } from '@/services/handles';
import { patSearchResultSelector } from '../selectors';
import { ResultsMap } from './ResultsMap';

interface HomeSearchResultMapProps {
  onSelectItem: (index: number) => void;
}

/** The results of the main search on the map, which follows the list and the chosen place. */
export function HomeSearchResultMap({ onSelectItem }: HomeSearchResultMapProps) {
  const items: CardHcd[] = useAppSelector(patSearchResultSelector);
  const place = useAppSelector(({ mainSearch }) => mainSearch.location.item);
  const map = useRef<MapHandle>(null);
  const [selectedItem, setSelectedItem] = useState<CardHcd>();

  useImperativeHandle(
    refMapSearchResult,
    () => ({
      handleFocusItemAtIndex(index) {
        const position = placePosition(items[index]);
        setSelectedItem(items[index]);
        if (position) map.current?.moveTo(position);
      },
    }),
    [items],
  );

  const { latitude, longitude } = place || {};
  const isFirst = useRef(true);
  const follow = useEffectEvent(() => {
    // At first the map shows all results.
    if (!isFirst.current && latitude && longitude) map.current?.moveTo({ latitude, longitude });
    isFirst.current = false;
  });
  useEffect(() => follow(), [latitude, longitude]);

  const handleSelect = (index: number) => {
    setSelectedItem(items[index]);
    onSelectItem(index);
  };
  return (
    <ResultsMap
      ref={map}
      items={items}
      selectedItem={selectedItem}
      margin={80}
      withoutCallout
      onSelectItem={handleSelect}
    />
  );
}
