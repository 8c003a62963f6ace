/*
 * Shows a card as a brand picture beside two lines of text, or a request to choose one when there
 * is no card. It only draws: presses and selection belong to the component around it.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { colors } from '@/theme/colors';
import { normalize } from '@/theme/metrics';
import type { AnyRecord } from '@core/types';
import { BrandPicture } from './BrandPicture';

/** What tells a payment card from the others: its brand and its last digits. */
export function CardItem({ card, isSelected = false }: { card?: AnyRecord | null; isSelected?: boolean }) {
  // Without a card the picture gets no brand and shows its unknown form, so the row keeps its
  // layout. isSelected only makes the digits bold.
  return (
    <View style={styles.row}>
      <BrandPicture brand={card?.brand} />
      <View style={styles.texts}>
        {card ? (
          <>
            <Text numberOfLines={1} style={styles.brand}>
              {card.brand}
            </Text>
            <Text bold={isSelected} style={styles.digits}>
              {`Se terminant par ${card.cardNumber}`}
            </Text>
          </>
        ) : (
          <Text style={styles.digits}>Veuillez sélectionner une carte</Text>
        )}
      </View>
    </View>
  );
}

/**
 * The texts take the width left by the picture, which bounds a long brand name so it is cut to one
 * line.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, marginLeft: 14 },
  brand: { fontSize: normalize(10), color: colors.textGray, textTransform: 'none' },
  digits: { fontSize: normalize(12), color: colors.txtBlack },
});
