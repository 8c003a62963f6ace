/*
 * Lays a sheet with two resting heights over a page whose buttons still work. Control runs both
 * ways: the sheet reports its position through onChange, and a button on the page raises it
 * through the ref. The presses count is shared too, since the button adds one to it while a row of
 * the sheet replaces it with its own number.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Typography } from '@/components/atoms/Typography';
import { RowIcon } from '@/components/molecules/RowIcon';
import { RestingSheet, SheetFlatList, type RestingSheetHandle } from '@/components/organisms/RestingSheet';
import { Button2 } from '@/forms/inputs/Button2';
import { colors } from '@/theme/colors';

const rows = Array.from({ length: 40 }, (_, index) => index + 1);

/** A page that stays in use under its sheet; the sheet's list lies sideways while it is low. */
export function RestingSheetPage() {
  // Each row is as wide as the window, so with paging on, a sideways swipe moves by one row when
  // the sheet spans the window.
  const { width } = useWindowDimensions();
  const sheet = useRef<RestingSheetHandle>(null);
  const [index, setIndex] = useState(0);
  const [presses, setPresses] = useState(0);
  // Index 0 is the height of 200, the first in heights. This flag also makes the key of the list,
  // so passing from one height to the other mounts a new list, which starts again at its first
  // row.
  const isLow = index === 0;
  return (
    <View style={styles.page}>
      <View style={styles.behind}>
        <Typography fontSize={16}>{`Touché ${presses} fois derrière le panneau`}</Typography>
        <Button2 testID="Gallery/behind" text="Toucher" onPress={() => setPresses(presses + 1)} />
        <Button2 text="Agrandir le panneau" onPress={() => sheet.current?.snapToIndex(1)} />
      </View>
      <RestingSheet ref={sheet} heights={[200, '100%']} onChange={setIndex} testID="Gallery/sheet">
        <SheetFlatList
          key={String(isLow)}
          testID="Gallery/sheetList"
          horizontal={isLow}
          pagingEnabled={isLow}
          data={rows}
          keyExtractor={String}
          renderItem={({ item }) => (
            <View style={{ width }}>
              <RowIcon text={`Ligne ${item}`} iconName="person" onPress={() => setPresses(item)} />
            </View>
          )}
        />
      </RestingSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.lightBlue },
  behind: { gap: 12, padding: 20 },
});
