import Sheet, { BottomSheetFlatList } from '@gorhom/bottom-sheet';
import {
  createContext,
  useContext,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react';
import { FlatList, StyleSheet, type FlatListProps } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useSteadyCallback } from '@/hooks/useSteadyCallback';
import { colors } from '@/theme/colors';
import { SheetBackground, SheetBody } from './SheetBody';

export interface RestingSheetHandle {
  snapToIndex: (index: number) => void;
}

export interface RestingSheetProps {
  /** From the lowest to the highest, in points or as a share of the room that the sheet's parent gives. */
  heights: (number | `${number}%`)[];
  initialIndex?: number;
  onChange?: (index: number) => void;
  /** Follows the sheet between its heights' indexes. */
  animatedIndex?: SharedValue<number>;
  /** Follows the distance of the sheet's upper edge from its parent's. */
  animatedPosition?: SharedValue<number>;
  /** Drawn in the strip that moves the sheet. */
  header?: ReactNode;
  testID?: string;
  children?: ReactNode;
  ref?: Ref<RestingSheetHandle>;
}

const HandleContent = createContext<ReactNode>(null);
const Handle = () => useContext(HandleContent);

// Sideways the finger belongs to the content.
const UPRIGHT: [number, number] = [-10, 10];
const SIDEWAYS: [number, number] = [-15, 15];

/** A sheet that rests at several heights and never closes. The page behind it stays in use. */
export function RestingSheet({
  heights,
  initialIndex = 0,
  onChange,
  animatedIndex,
  animatedPosition,
  header,
  testID,
  children,
  ref,
}: RestingSheetProps) {
  const sheet = useRef<Sheet>(null);
  const [index, setIndex] = useState(initialIndex);
  useImperativeHandle(ref, () => ({ snapToIndex: (to) => sheet.current?.snapToIndex(to) }), []);

  // Each new handler, or new array of offsets, would make new gestures, which a list that mounts meanwhile wouldn't know.
  const handleChange = useSteadyCallback((to: number) => {
    setIndex(to);
    onChange?.(to);
  });

  const isHighest = index >= heights.length - 1;
  // Who cannot drag the sheet moves it by this button.
  const handle = (
    <TouchableOpacity
      testID={testID && `${testID}/handle`}
      accessibilityLabel={isHighest ? 'Réduire le panneau' : 'Agrandir le panneau'}
      onPress={() => sheet.current?.snapToIndex(isHighest ? 0 : index + 1)}
      style={styles.handle}
    >
      {header}
    </TouchableOpacity>
  );
  return (
    <HandleContent value={handle}>
      <Sheet
        ref={sheet}
        snapPoints={heights}
        index={initialIndex}
        enableDynamicSizing={false}
        activeOffsetY={UPRIGHT}
        failOffsetX={SIDEWAYS}
        animatedIndex={animatedIndex}
        animatedPosition={animatedPosition}
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        backgroundStyle={styles.background}
        backgroundComponent={SheetBackground}
        handleComponent={Handle}
        onChange={handleChange}
      >
        <SheetBody>{children}</SheetBody>
      </Sheet>
    </HandleContent>
  );
}

/** The list to scroll in such a sheet: downwards it hands its pull to the sheet when it is at its start. */
export function SheetFlatList<Item>({ ref, ...list }: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
  if (list.horizontal) return <FlatList {...list} ref={ref} />;
  return (
    <BottomSheetFlatList
      {...(list as object as Parameters<typeof BottomSheetFlatList<Item>>[0])}
      ref={ref as never}
    />
  );
}

const styles = StyleSheet.create({
  handle: { minHeight: 16, alignItems: 'center', justifyContent: 'center' },
  background: { backgroundColor: colors.trueWhite },
});
