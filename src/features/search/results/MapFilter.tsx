import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { FlatListEntities } from '@/components/entity/closest/FlatListEntities';
import type { CardHcd } from '@/models/CardHcd';
import type { MapHandle } from '@/platform/map/types';
import { ResultsMap } from './ResultsMap';

export interface MapFilterProps {
  items: CardHcd[];
  onPress: (card: CardHcd) => void;
}

const slidingIn = { from: { transform: [{ translateX: '100%' }] } } as const;

/** Results on the map, with the card of the pressed one above it. */
export function MapFilter({ items, onPress }: MapFilterProps) {
  const map = useRef<MapHandle>(null);
  const [item, setItem] = useState<CardHcd>();
  return (
    <View style={styles.map}>
      <ResultsMap
        ref={map}
        items={items}
        selectedItem={item}
        margin={100}
        onSelectItem={(index) => setItem(items[index])}
      />
      {item ? (
        <Animated.View
          pointerEvents="box-none"
          style={[styles.card, { animationName: slidingIn, animationDuration: 600 }]}
        >
          <FlatListEntities key={item.id} data={[item]} onItemPress={onPress} scrollEnabled={false} />
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  card: { position: 'absolute', top: 0, alignSelf: 'center', width: '95%', zIndex: 1 },
});
