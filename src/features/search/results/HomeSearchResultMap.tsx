import { useEffect, useImperativeHandle, useRef, useState } from 'react';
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
  const framed = useRef({ latitude, longitude });
  useEffect(() => {
    // At first the map shows all results.
    const isNew = framed.current.latitude !== latitude || framed.current.longitude !== longitude;
    if (isNew && latitude && longitude) map.current?.moveTo({ latitude, longitude });
    framed.current = { latitude, longitude };
  }, [latitude, longitude]);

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
