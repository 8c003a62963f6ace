import { useCallback, useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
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
  const [isClosing, setIsClosing] = useState(false);
  const { height } = useWindowDimensions();

  const close = useCallback(() => {
    // A second tap would tell its opener twice.
    if (isClosing) return;
    const { onDismiss, onClose } = entry || {};
    setIsClosing(true);
    if (typeof onDismiss === 'function') onDismiss();
    setTimeout(() => {
      dispatch(hideOverlay('bottomSheet'));
      if (typeof onClose === 'function') onClose();
      setIsClosing(false);
    }, BottomSheetConstants.timeoutClose);
  }, [dispatch, entry, isClosing]);

  useBackKey(() => {
    if (isOpen) close();
    return isOpen;
  }, isOpen);

  useEffect(() => {
    // A sheet that follows at once is taken away: whoever opens it waits for the last one to settle.
    if (!isOpen) setTimeout(() => dispatch(hideOverlay('bottomSheet')), BottomSheetConstants.timeoutClose);
  }, [isOpen, dispatch]);

  const { gesture, measure, bottomsheet, background, isTall } = useBottomSheetAnimation(
    isOpen,
    isClosing,
    close,
  );
  const dialog = useFocusTrap(isOpen, close);
  if (!entry) return null;

  const isDraggable = entry.scrollable !== false;
  return (
    <GestureDetector gesture={gesture.enabled(isDraggable)} userSelect="auto">
      <Animated.View style={[StyleSheet.absoluteFill, styles.layer, background]}>
        <View {...dialog} style={styles.dialog}>
          <TouchableOpacity accessibilityLabel="Fermer" onPress={close} style={StyleSheet.absoluteFill} />
          <Animated.View onLayout={measure} style={[{ maxHeight: height }, bottomsheet]}>
            <ScrollView
              nestedScrollEnabled={false}
              // What fits needs no scrolling, and would only take the drag from the sheet.
              scrollEnabled={isTall || !isDraggable}
              keyboardShouldPersistTaps="handled"
              style={styles.scroll}
              contentContainerStyle={[styles.content, isTall && { paddingBottom: TOP_MARGIN }]}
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
              <Knob color="rgba(50,50,50,0.3)" />
              {entry.content}
            </ScrollView>
          </Animated.View>
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

const topCorners = { borderTopLeftRadius: 10, borderTopRightRadius: 10 };

const styles = StyleSheet.create({
  layer: { backgroundColor: 'rgba(0,0,0,0.5)', overflow: 'hidden' },
  dialog: { flex: 1, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
  scroll: { ...topCorners, flexGrow: 0 },
  content: { ...topCorners, paddingTop: 10, backgroundColor: colors.trueWhite },
});
