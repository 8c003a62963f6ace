/*
 * Builds a thousand rows once, when the module loads, and hands them to one of two lists according
 * to isBare. Both lists get the same data, row renderer, key extractor and separator, so a
 * difference in scrolling comes from the list itself and not from its content.
 */
import { FlatList as BareList, StyleSheet, View } from 'react-native';
import { Separator } from '@/components/atoms/Separator';
import { Typography } from '@/components/atoms/Typography';
import { Avatar } from '@/components/molecules/Avatar';
import { FlatList } from '@/components/molecules/FlatList';
import { randomColorsArray } from '@/theme/colors';

const firstNames = ['Anne Sophie', 'Jean', 'Élodie', 'Marie Hélène', 'Karim', 'Zoé', 'Lucas'];

/**
 * The remainder makes the seven names come round again: index 7 gives 7 % 7 = 0, 'Anne Sophie'
 * once more. Names therefore repeat, and the id, unique for each row, has to serve as the key.
 */
const rows = Array.from({ length: 1000 }, (_, index) => ({
  id: String(index),
  firstName: firstNames[index % firstNames.length] ?? '',
  getColor: () => randomColorsArray[index % randomColorsArray.length] ?? '',
}));
type Row = (typeof rows)[number];

/**
 * Ids start at 0 and the label adds 1, so the first row reads 'Anne Sophie (1)' and the last
 * number is 1000.
 */
const renderRow = ({ item }: { item: Row }) => (
  <View style={styles.row} testID={`Gallery/Row/${item.id}`}>
    <Avatar patient={item} noPress sizeBadge={40} />
    <View style={styles.text}>
      <Typography fontSize={16}>{`${item.firstName} (${Number(item.id) + 1})`}</Typography>
      <Typography numberOfLines={1}>Médecin généraliste, conventionné secteur 1</Typography>
    </View>
  </View>
);
const keyExtractor = ({ id }: Row) => id;

/** The same thousand rows in the kit's list and in the platform's own, to compare how they scroll. */
export function ManyRows({ isBare }: { isBare: boolean }) {
  const shared = { data: rows, renderItem: renderRow, keyExtractor, ItemSeparatorComponent: Separator };
  return isBare ? (
    <BareList {...shared} testID="Gallery/BareList" />
  ) : (
    <FlatList {...shared} testID="Gallery/KitList" />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 12, backgroundColor: 'white' },
  text: { flexShrink: 1, marginLeft: 12 },
});
