import { StyleSheet, View } from 'react-native';
import type { CardHcd } from '@/models/CardHcd';
import { Button } from '@/components/atoms/Button';
import { navigation } from '@/navigation/navigation';
import { colors } from '@/theme/colors';
import { placeName, type Place } from './place';
import { usePageRoute } from './usePageRoute';

export interface PlaceSwitchProps {
  places: Place[];
  /** The practitioner's cards, one for each place. */
  cards: CardHcd[];
  selectedId?: Place['id'];
}

/** Changes the place for which a practitioner's page speaks. */
export function PlaceSwitch({ places, cards, selectedId }: PlaceSwitchProps) {
  const page = usePageRoute();
  const open = (place: Place) => {
    const item = cards.find(({ center }) => center.id === (place.center ? place.center.id : place.id));
    if (item && place.id !== selectedId) navigation.replace(page, { item, disableAnimation: true });
  };
  return (
    <View accessibilityRole="radiogroup" style={styles.row}>
      {places.map((place, index) => {
        const isSelected = place.id === selectedId;
        return (
          <Button
            key={place.id ?? index}
            testID="PressChangeCenter"
            text={`Lieu ${index + 1}`}
            accessibilityLabel={`Lieu ${index + 1} : ${placeName(place)}`}
            onPress={() => open(place)}
            style={[styles.button, isSelected && styles.selected]}
            styleText={{ color: isSelected ? colors.trueWhite : colors.primary }}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 12 },
  button: { paddingHorizontal: 14, borderWidth: 1, borderColor: colors.primary },
  selected: { backgroundColor: colors.primary },
});
