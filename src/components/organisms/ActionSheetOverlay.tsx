/*
 * Shows the choices found in the store under `overlay.actionSheet`, and draws nothing while there
 * are none. Whoever opens the sheet puts the choices and their actions into the store; this
 * component only lists them and calls the action of the one pressed. Dismissing the modal
 * dispatches `hideOverlay`, whereas pressing a choice leaves the store alone unless its action
 * changes it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Separator } from '@/components/atoms/Separator';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { FlatList } from '@/components/molecules/FlatList';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { hideOverlay } from '@/store/slices/overlay';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { ModalOverlay } from './ModalOverlay';

interface Choice {
  text: string;
  /**
   * Without it the choice is still listed, and a press does nothing.
   */
  onPress?: () => void;
  /** What it does can't be undone. */
  isDestructive?: boolean;
}

/** A list of choices at the lower edge. A choice does not hide it: its action does. */
export function ActionSheetOverlay() {
  // The hooks stand before the early return, since React needs the same ones at each render, with
  // or without choices.
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  // Read through `Object.values`, so an array and a keyed object both work. The order on screen is
  // that of the keys, where integer-like keys come first, in rising order.
  const choices = useAppSelector((state) => state.overlay.actionSheet);
  if (!choices) return null;

  const hide = () => void dispatch(hideOverlay('actionSheet'));
  // The layer is as high as the window so that the list can sit at its lower edge. With `box-none`
  // it takes no touches itself: a tap above the list goes to what lies behind.
  return (
    <ModalOverlay visible onDismiss={hide} accessibilityLabel="Actions">
      <View pointerEvents="box-none" style={[styles.layer, { height }]}>
        <SafeAreaView edges={['bottom']} style={styles.list}>
          <FlatList<Choice>
            simple
            // Android would give a list that can be pulled all the height there is.
            onRefresh={null}
            data={Object.values(choices)}
            keyExtractor={(_, index) => String(index)}
            ItemSeparatorComponent={Separator}
            renderItem={({ item }) => (
              <TouchableOpacity onPress={() => item.onPress?.()}>
                <Text
                  center
                  style={[
                    styles.choice,
                    { width: width - sizes.appPadding },
                    item.isDestructive && styles.destructive,
                  ]}
                >
                  {item.text}
                </Text>
              </TouchableOpacity>
            )}
          />
        </SafeAreaView>
      </View>
    </ModalOverlay>
  );
}

/**
 * The list takes at most 80% of the layer, so 640 in a window 800 high. Hiding the overflow is
 * what cuts the rows to the rounded corners.
 */
const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end' },
  list: {
    maxHeight: '80%',
    alignItems: 'center',
    overflow: 'hidden',
    borderTopLeftRadius: sizes.borderRadius,
    borderTopRightRadius: sizes.borderRadius,
    backgroundColor: colors.trueWhite,
  },
  choice: { paddingVertical: 30, fontSize: 12, color: colors.txtDarkGrey },
  destructive: { color: colors.redInvalid },
});
