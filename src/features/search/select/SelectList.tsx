import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { AnyRecord } from '@core/types';
import { Separator } from '@/components/atoms/Separator';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import type { SearchableSelectParams } from '@/navigation/routeParams';
import { TOUCH_TARGET } from '@/theme/metrics';

/** What each kind of the screen gets. */
export interface SelectBodyProps {
  params: SearchableSelectParams;
  /** Closes the screen, and hands the row over. */
  onPick: (row: AnyRecord) => void;
}

interface SelectListProps {
  rows: AnyRecord[];
  onPress: (row: AnyRecord) => void;
  renderItem: (row: AnyRecord) => ReactNode;
}

export const RowLabel = ({ text }: { text: string }) => <Typography fontSize={16}>{text}</Typography>;

export const SelectList = ({ rows, onPress, renderItem }: SelectListProps) => (
  <FlatList
    data={rows}
    keyExtractor={({ id }, index) => String(id ?? index)}
    keyboardShouldPersistTaps="handled"
    ItemSeparatorComponent={Separator}
    renderItem={({ item, index }) => (
      <TouchableOpacity
        testID={`SearchableSelect/Item/${index}`}
        style={styles.row}
        onPress={() => onPress(item)}
      >
        {renderItem(item)}
      </TouchableOpacity>
    )}
    ListFooterComponent={<View style={styles.end} />}
  />
);

const styles = StyleSheet.create({
  row: { minHeight: TOUCH_TARGET + 8, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 20 },
  end: { height: 200 },
});
