import Sheet, { BottomSheetBackdrop, type BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Icon } from '@/components/atoms/Icon';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBackKey } from '@/hooks/useBackKey';
import { useFocusTrap } from '@/hooks/useFocusTrap';
import { hideOverlay, killBottomSheet, type RootSheetEntry } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET, touchSquare } from '@/theme/metrics';
import { SheetBackground, SheetBody } from './SheetBody';
import { SheetKeyboard } from './SheetKeyboard';

const CLOSING_TIME = 400;
const BOTTOM_MARGIN = 20;
const DEFAULT_SNAP_POINTS = ['50%', '90%'];
const MODAL_SNAP_POINTS = ['90%'];
const NO_SHEET: RootSheetEntry = {};

const Backdrop = (props: BottomSheetBackdropProps & { opacity?: number }) => (
  <BottomSheetBackdrop
    {...props}
    appearsOnIndex={0}
    disappearsOnIndex={-1}
    accessibilityLabel="Fermer"
    accessibilityHint="Masque le panneau"
  />
);

/** A modal sheet's backdrop only keeps the touches from the screen below. */
const ClearBackdrop = (props: BottomSheetBackdropProps) => <Backdrop {...props} opacity={0} />;

function Handle({ sheet, onClose }: { sheet: RootSheetEntry; onClose: () => void }) {
  if (sheet.isModal) return <View style={styles.lowHandle} />;
  return (
    <View style={[sheet.noTop ? styles.lowHandle : styles.handle, sheet.closeIcon && styles.withClose]}>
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
  const { top, bottom } = useSafeAreaInsets();
  const methods = useRef<Sheet>(null);
  const snapPoints = useMemo(
    () => (isModal ? MODAL_SNAP_POINTS : (sheet.snapPoints ?? DEFAULT_SNAP_POINTS)),
    [isModal, sheet.snapPoints],
  );

  const kill = useCallback(() => void dispatch(killBottomSheet()), [dispatch]);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const close = useCallback(() => {
    methods.current?.close();
    clearTimeout(closing.current);
    closing.current = setTimeout(kill, CLOSING_TIME);
  }, [kill]);
  const hide = useCallback(() => void dispatch(hideOverlay('bottomSheetV2')), [dispatch]);

  useEffect(() => {
    if (!content) return;
    if (!triggerOpen) return close();
    // A sheet that follows at once stays.
    clearTimeout(closing.current);
    methods.current?.snapToIndex(0);
  }, [content, triggerOpen, close]);

  const highestIndex = snapPoints.length - 1;
  useEffect(() => {
    if (indexToSnap >= 0) methods.current?.snapToIndex(Math.min(indexToSnap, highestIndex));
  }, [indexToSnap, highestIndex]);

  // On its way down the sheet is no longer in front: the next press of a back key or button is for the page.
  const isOpen = !!content && triggerOpen === true;
  useBackKey(() => {
    if (isOpen) hide();
    return isOpen;
  }, sheet);
  const dialog = useFocusTrap(isOpen, hide, content);
  // A sheet that has begun to close does so to the end, whatever it is told: the count gives each opening a new one.
  const [{ wasOpen, count }, setOpening] = useState({ wasOpen: isOpen, count: 0 });
  if (isOpen !== wasOpen) setOpening({ wasOpen: isOpen, count: count + Number(isOpen) });
  const newest = useRef(count);
  useEffect(() => {
    newest.current = count;
  }, [count]);
  const handleClose = useCallback(() => {
    if (newest.current === count) kill();
  }, [kill, count]);
  const renderHandle = useCallback(() => <Handle sheet={sheet} onClose={close} />, [sheet, close]);
  if (!content) return null;

  return (
    <View {...dialog} pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]}>
      <Sheet
        key={count}
        ref={methods}
        snapPoints={snapPoints}
        // Above the keyboard it may rise as far as the clock, not under it.
        topInset={top}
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
        backgroundComponent={SheetBackground}
        backdropComponent={isModal ? ClearBackdrop : Backdrop}
        handleComponent={renderHandle}
        onClose={handleClose}
      >
        <SheetKeyboard />
        <SheetBody>
          <View
            // The second tap of a quick finger would press what has taken the place of the row that closed the sheet.
            pointerEvents={triggerOpen ? 'auto' : 'none'}
            style={[
              styles.content,
              !isModal && sheet.backgroundColor && [styles.rounded, { backgroundColor: color }],
            ]}
          >
            {content}
          </View>
          <View style={{ height: Math.max(bottom, isModal || sheet.noBottom ? 0 : BOTTOM_MARGIN) }} />
        </SheetBody>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { outlineStyle: 'solid', outlineWidth: 0 },
  handle: { height: 30 },
  withClose: { height: TOUCH_TARGET },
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
  // The cross itself stands 5 from both edges; the finger gets more.
  closeButton: {
    position: 'absolute',
    top: 0,
    right: 0,
    ...touchSquare,
  },
  closeIcon: { padding: 0 },
  content: { flex: 1 },
  rounded: { borderTopLeftRadius: 20, borderTopRightRadius: 20, overflow: 'hidden' },
});
