import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { Separator } from '@/components/atoms/Separator';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FlatList } from '@/components/molecules/FlatList';
import { colors } from '@/theme/colors';
import { normalize, TOUCH_TARGET } from '@/theme/metrics';
import type { DrugSearchHit } from './drugDatabase';

interface DrugListProps {
  hits?: DrugSearchHit[];
  onPress: (hit: DrugSearchHit) => void;
}

export const DrugList = ({ hits, onPress }: DrugListProps) => (
  <FlatList
    simple
    data={hits}
    keyExtractor={({ idProduit }) => idProduit}
    renderItem={({ item }) => (
      <TouchableOpacity
        testID={`SearchMedication/${item.idProduit}`}
        style={styles.row}
        onPress={() => onPress(item)}
      >
        <Text style={styles.name}>{item.libelleCourt}</Text>
        <Icon name="arrow-forward" size={20} color={colors.textGray} />
      </TouchableOpacity>
    )}
    ItemSeparatorComponent={Separator}
    ListFooterComponent={<View style={styles.end} />}
    keyboardDismissMode="on-drag"
    showsVerticalScrollIndicator={false}
    onRefresh={null}
  />
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: TOUCH_TARGET + 8,
    paddingVertical: 8,
    paddingLeft: 16,
    paddingRight: 12,
    backgroundColor: colors.trueWhite,
  },
  name: { flex: 1, fontSize: normalize(13), color: colors.txtBlack },
  // The last rows scroll clear of the keyboard.
  end: { height: 200 },
});
