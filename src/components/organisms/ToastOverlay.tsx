/*
 * Draws the toast held in the store's overlay slice and takes it away after a delay or on a tap.
 * Both ways go through `end`, which empties the slot and then calls the toast's own onEnd. The
 * component has no state of its own: a new toast object gives a new `end`, which restarts the
 * effect and with it the timer.
 */
import { useCallback, useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import Animated, { BounceInUp } from 'react-native-reanimated';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { css } from '@/theme/styles';

const DURATION = 3000;

/** The short notice near the top that any code can show, see `messageToast`. */
export function ToastOverlay() {
  const dispatch = useAppDispatch();
  const toast = useAppSelector((state) => state.overlay.toast);

  // Hides first and calls onEnd second, so a toast that onEnd itself shows is not wiped by this
  // hide.
  const end = useCallback(() => {
    dispatch(hideOverlay('toast'));
    if (toast && typeof toast.options?.onEnd === 'function') toast.options.onEnd();
  }, [dispatch, toast]);

  // The cleanup cancels the timer of a toast that is replaced or tapped away. Without it, a toast
  // shown at 0 ms would end its successor at 3000 ms.
  useEffect(() => {
    if (!toast) return;
    // iOS has no live regions.
    if (Platform.OS === 'ios' && toast.message) AccessibilityInfo.announceForAccessibility(toast.message);
    if (toast.isNotAutoClose) return;
    // A duration of 0 counts as absent because of `||`, and gives 3000 ms.
    const timer = setTimeout(end, toast.dislayDuration || DURATION);
    return () => clearTimeout(timer);
  }, [toast, end]);

  // The slot is falsy while nothing is shown, hence the empty object. A toast without a type
  // counts as a success; a type other than 'success' gets the red mark.
  const { message = '', type = 'success', children } = toast || {};
  const isSuccess = type === 'success';
  return (
    // The region stays, as a screen reader tells only what changes in one that it knows.
    <View pointerEvents="box-none" aria-live="polite" accessibilityLiveRegion="polite" style={styles.region}>
      {toast ? (
        <Animated.View entering={BounceInUp}>
          <TouchableOpacity accessibilityHint="Masque ce message" onPress={end} style={styles.card}>
            <View style={[styles.mark, { backgroundColor: isSuccess ? colors.checkbox : colors.red }]}>
              <Text bold aria-hidden style={styles.sign}>
                {isSuccess ? '✓' : 'x'}
              </Text>
            </View>
            {children}
            {message ? <Text style={styles.message}>{message}</Text> : null}
          </TouchableOpacity>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  region: { position: 'absolute', top: 110, left: 20, right: 20 },
  card: {
    ...css.shadows.floattingBlock,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 50,
    borderRadius: 10,
    backgroundColor: colors.trueWhite,
  },
  mark: {
    alignSelf: 'stretch',
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 10,
    borderBottomLeftRadius: 10,
  },
  sign: { fontSize: 18, color: colors.trueWhite },
  message: { flex: 1, padding: 12, fontSize: 12, lineHeight: 18, color: colors.txtDarkGrey },
});
