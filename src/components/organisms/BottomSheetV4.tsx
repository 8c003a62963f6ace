import Sheet, { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBackKey } from '@/hooks/useBackKey';
import { useFocusTrap } from '@/hooks/useFocusTrap';
import { hideOverlay, killBottomSheet, type RootSheetEntry } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { SheetKeyboard } from './SheetKeyboard';

const CLOSING_TIME = 400;
const DEFAULT_SNAP_POINTS = ['50%', '90%'];
const MODAL_SNAP_POINTS = ['90%'];
const NO_SHEET: RootSheetEntry = {};

const Backdrop = (props: BottomSheetBackdropProps & { opacity?: number }) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    accessibilityLabel="Fermer"
    accessibilityHint=""
  />
);

/** It only keeps the touches from the screen below. */
const ClearBackdrop = (props: BottomSheetBackdropProps) => <Backdrop {...props} opacity={0} />;

function Handle({ sheet, onClose }: { sheet: RootSheetEntry; onClose: () => void }) {
  if (sheet.isModal) return <View style={styles.lowHandle} />;
  return (
    <View style={sheet.noTop ? styles.lowHandle : styles.handle}>
      {sheet.withKnob ? <View style={styles.knob} /> : null}
      {sheet.closeIcon ? (
        <Icon
          name="close"
          size={25}
          color={colors.textGray}
          style={styles.closeIcon}
          pressContainerStyle={styles.closeButton}
          onPress={onClose}
        />
      ) : null}
    </View>
  );
}

/** The sheet of the overlay "bottomSheetV2", which rests at given heights. */
export function BottomSheetV4() {
  const dispatch = useAppDispatch();
  const sheet = useAppSelector((state) => state.overlay.bottomSheetV2) || NO_SHEET;
  const { content, triggerOpen, indexToSnap = -1, isModal, color = 'white' } = sheet;
  const methods = useRef<Sheet>(null);
  const snapPoints = useMemo(
    () => (isModal ? MODAL_SNAP_POINTS : (sheet.snapPoints ?? DEFAULT_SNAP_POINTS)),
    [isModal, sheet.snapPoints],
  );
  const [restingIndex, setRestingIndex] = useState(0);

  const kill = useCallback(() => void dispatch(killBottomSheet()), [dispatch]);
  const close = useCallback(() => {
    methods.current?.close();
    setTimeout(kill, CLOSING_TIME);
  }, [kill]);
  const hide = useCallback(() => void dispatch(hideOverlay('bottomSheetV2')), [dispatch]);

  useEffect(() => {
    if (!content) return;
    if (triggerOpen) methods.current?.snapToIndex(0);
    else close();
  }, [content, triggerOpen, close]);

  const highestIndex = snapPoints.length - 1;
  useEffect(() => {
    if (indexToSnap >= 0) methods.current?.snapToIndex(Math.min(indexToSnap, highestIndex));
  }, [indexToSnap, highestIndex]);

  useBackKey(() => {
    hide();
    // The screen below goes back too.
    return false;
  }, sheet);

  const dialog = useFocusTrap(!!content, hide);
  const renderHandle = useCallback(() => <Handle sheet={sheet} onClose={close} />, [sheet, close]);
  if (!content) return null;

  // The sheet lays its content out for the greatest height: what lies below the screen's edge could not be scrolled to.
  const shareOf = (index: number) => Number.parseFloat(snapPoints[index] ?? '') || 0;
  const visibleShare = shareOf(restingIndex) / shareOf(highestIndex);

  return (
    <View {...dialog} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]}>
      <Sheet
        ref={methods}
        snapPoints={snapPoints}
        enableDynamicSizing={false}
        enablePanDownToClose
        // The content keeps its own touches and scrolling; the handle moves the sheet.
        enableContentPanningGesture={false}
        keyboardBehavior={Platform.OS === 'android' ? 'fillParent' : 'interactive'}
        keyboardBlurBehavior="restore"
        accessible={false}
        accessibilityRole={null}
        accessibilityLabel={null}
        backgroundStyle={{ backgroundColor: color }}
        backdropComponent={isModal ? ClearBackdrop : Backdrop}
        handleComponent={renderHandle}
        onChange={(index) => setRestingIndex(Math.max(0, index))}
        onClose={kill}
      >
        <SheetKeyboard />
        <View style={{ height: `${visibleShare * 100}%` }}>
          <View
            style={[
              styles.content,
              !isModal && sheet.backgroundColor && [styles.rounded, { backgroundColor: color }],
            ]}
          >
            {content}
          </View>
          {isModal || sheet.noBottom ? null : <View style={styles.bottom} />}
        </View>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { outlineStyle: 'solid', outlineWidth: 0 },
  handle: { height: 30 },
  lowHandle: { height: 20, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  knob: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    width: 40,
    height: 5,
    borderRadius: 2.5,
    backgroundColor: colors.grey,
  },
  closeButton: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeIcon: { padding: 0 },
  // A browser scrolls whatever clips an element that gets the focus: this, and not the sheet itself.
  content: { flex: 1, ...Platform.select({ web: { overflow: 'hidden' } }) },
  rounded: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
  bottom: { height: 20 },
});
