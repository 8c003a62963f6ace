import { useMemo, type RefObject } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { CardHcd } from '@/models/CardHcd';
import { Map } from '@/platform/map';
import type { MapHandle } from '@/platform/map/types';
import { markerOf } from './markers';
import { patSearchConstants } from './patSearchConstants';

export interface ResultsMapProps {
  ref: RefObject<MapHandle | null>;
  items: readonly CardHcd[];
  selectedItem?: CardHcd;
  onSelectItem: (index: number) => void;
  /** What stays free around the results when the map is first drawn. */
  margin: number;
  withoutCallout?: boolean;
}

const legalNotice = { right: 3, bottom: patSearchConstants.mapOverlap + 10 };

/** One pin for each result. */
export function ResultsMap({
  ref,
  items,
  selectedItem,
  onSelectItem,
  margin,
  withoutCallout,
}: ResultsMapProps) {
  const markers = useMemo(
    () =>
      items.flatMap(
        (card) => markerOf(card, { isSelected: card.id === selectedItem?.id, withoutCallout }) ?? [],
      ),
    [items, selectedItem?.id, withoutCallout],
  );
  return (
    <Map
      ref={ref}
      testID="ResultsMap"
      markers={markers}
      legalNoticeInset={legalNotice}
      placeholder={<ActivityIndicator accessibilityLabel="Chargement de la carte" style={styles.map} />}
      onReady={() => ref.current?.fit(markers, { margin, isAnimated: false })}
      onMarkerPress={(id) => onSelectItem(items.findIndex((card) => id === `map-marker-${card.id}`))}
      style={styles.map}
    />
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
