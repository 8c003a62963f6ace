/*
 * Shows the store's `bottomSheet` entry in a dimmed layer, and takes it away again in two stages.
 * The cross-cutting work is left to hooks: one animates and drags the sheet, one handles the back
 * key, one holds the focus. A tap outside, the back key, a pull on the content and the hooks all
 * end in the same `close`. That tells the opener, lets the sheet slide out, and only then clears
 * the store, so the content stays drawn until the slide is over.
 */
import { useCallback, useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScrollView } from '@/components/atoms/ScrollView';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useBackKey } from '@/hooks/useBackKey';
import { TOP_MARGIN, useBottomSheetAnimation } from '@/hooks/useBottomSheetAnimation';
import { useFocusTrap } from '@/hooks/useFocusTrap';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { Knob } from './Knob';

/** In milliseconds. A sheet that is to follow another waits for twice this time after the first began to close. */
export const BottomSheetConstants = { timeoutClose: 200 };

/** The sheet of the overlay "bottomSheet", as high as its content. */
export function BottomSheet() {
  const dispatch = useAppDispatch();
  const entry = useAppSelector((state) => state.overlay.bottomSheet);
  const isOpen = !!entry;
  // True between the call to `close` and the clearing of the store; the animation hook gets it
  // next to `isOpen`, which is still true during that time.
  const [isClosing, setIsClosing] = useState(false);
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();

  const close = useCallback(() => {
    // A second tap would tell its opener twice.
    if (isClosing) return;
    // Taken now, so the timer below calls the `onClose` of the sheet that was closed, even if the
    // store holds another entry by then.
    const { onDismiss, onClose } = entry || {};
    setIsClosing(true);
    if (typeof onDismiss === 'function') onDismiss();
    // `onDismiss` has run at the start of the closing, `onClose` runs at its end, once the entry
    // has been told to go. An opener that needs the sheet out of the way belongs in `onClose`.
    setTimeout(() => {
      dispatch(hideOverlay('bottomSheet'));
      if (typeof onClose === 'function') onClose();
      setIsClosing(false);
    }, BottomSheetConstants.timeoutClose);
  }, [dispatch, entry, isClosing]);

  // The press is kept from the page for as long as there is an entry, also while the sheet is
  // closing, when `close` itself does nothing.
  useBackKey(() => {
    if (isOpen) close();
    return isOpen;
  }, isOpen);

  // Runs after the first render too, and after each closing. The entry goes at 200 ms and this
  // second clearing comes about 200 ms later, so a sheet opened at 300 ms would vanish at 400.
  useEffect(() => {
    // A sheet that follows at once is taken away: whoever opens it waits for the last one to settle.
    if (!isOpen) setTimeout(() => dispatch(hideOverlay('bottomSheet')), BottomSheetConstants.timeoutClose);
  }, [isOpen, dispatch]);

  // Only an explicit `scrollable: false` turns this off; an entry that leaves it out can be
  // dragged.
  const isDraggable = !entry || entry.scrollable !== false;
  const { gesture, gripGesture, measure, bottomsheet, background, isTall } = useBottomSheetAnimation(
    isOpen,
    isClosing,
    close,
    isDraggable,
  );
  const dialog = useFocusTrap(isOpen, close, isOpen && entry.content);
  // Comes after the last hook, so that the same hooks run with and without a sheet.
  if (!entry) return null;

  return (
    <GestureDetector gesture={gesture} userSelect="auto">
      <Animated.View style={[StyleSheet.absoluteFill, styles.layer, background]}>
        <View {...dialog} style={styles.dialog}>
          <TouchableOpacity accessibilityLabel="Fermer" onPress={close} style={StyleSheet.absoluteFill} />
          <Animated.View
            onLayout={measure}
            style={[styles.sheet, { maxHeight: height, paddingBottom: bottom }, bottomsheet]}
          >
            <GestureDetector gesture={gripGesture}>
              <View style={styles.grip}>
                <Knob color="rgba(50,50,50,0.3)" />
              </View>
            </GestureDetector>
            <ScrollView
              nestedScrollEnabled={false}
              // What fits needs no scrolling, and would only take the drag from the sheet.
              scrollEnabled={isTall || !isDraggable}
              keyboardShouldPersistTaps="handled"
              style={styles.scroll}
              contentContainerStyle={isTall && { paddingBottom: TOP_MARGIN }}
              refreshControl={
                <RefreshControl
                  refreshing={false}
                  onRefresh={close}
                  tintColor="transparent"
                  colors={['transparent']}
                  progressBackgroundColor="transparent"
                />
              }
            >
              {entry.content}
            </ScrollView>
          </Animated.View>
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * `scroll` doesn't grow but may shrink: a short content makes a low sheet, and a long one is held
 * to the sheet's greatest height and scrolls.
 */
const styles = StyleSheet.create({
  layer: { backgroundColor: 'rgba(0,0,0,0.5)', overflow: 'hidden' },
  dialog: { flex: 1, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
  sheet: {
    overflow: 'hidden',
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.trueWhite,
  },
  grip: { paddingTop: 10 },
  scroll: { flexGrow: 0, flexShrink: 1 },
});
