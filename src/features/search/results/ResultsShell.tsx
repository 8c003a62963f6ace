import { useMemo, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { RestingSheet, type RestingSheetHandle } from '@/components/organisms/RestingSheet';
import { colors } from '@/theme/colors';
import { patSearchConstants } from './patSearchConstants';

const { heightSmallBottomTab, mapOverlap } = patSearchConstants;

export interface ResultsShellProps {
  /** Moves the sheet: 0 shows the map, 1 the list. */
  ref?: Ref<RestingSheetHandle>;
  map?: ReactNode;
  /** What stays of the sheet over the map. */
  lowHeight?: number;
  initialIndex?: number;
  /** Also after the patient has dragged the sheet. */
  onChange?: (index: number) => void;
  testID?: string;
  /** The list. */
  children: ReactNode;
}

/** Results on a map, with a sheet that holds the list over it. */
export function ResultsShell({
  ref,
  map,
  lowHeight = heightSmallBottomTab,
  initialIndex = 1,
  onChange,
  testID,
  children,
}: ResultsShellProps) {
  const heights = useMemo<[number, '100%']>(() => [lowHeight, '100%'], [lowHeight]);
  return (
    <View style={styles.shell}>
      <View style={[styles.map, { bottom: lowHeight - mapOverlap }]}>{map}</View>
      <RestingSheet
        ref={ref}
        heights={heights}
        initialIndex={initialIndex}
        onChange={onChange}
        testID={testID}
      >
        {children}
      </RestingSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  shell: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  map: { position: 'absolute', top: 0, right: 0, left: 0 },
});
