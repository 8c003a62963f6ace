import { StyleSheet, View } from 'react-native';
import { ActionSheetOverlay } from '@/components/organisms/ActionSheetOverlay';
import { BottomSheet } from '@/components/organisms/BottomSheet';
import { BottomSheetV4 } from '@/components/organisms/BottomSheetV4';
import { ModalViewOverlay } from '@/components/organisms/ModalViewOverlay';
import { ToastOverlay } from '@/components/organisms/ToastOverlay';
import { useSharedPermissionsRefresh } from '@/hooks/useSharedPermissionsRefresh';
import { DevMenuOverlay } from './DevMenuOverlay';

/** What any code can lay over the screens, by way of the store. */
export function Overlays() {
  // The hook explains permissions in such a layer, and the first screen asks for none.
  useSharedPermissionsRefresh();
  return (
    <>
      <ModalViewOverlay />
      <View pointerEvents="box-none" style={styles.bottom}>
        <ActionSheetOverlay />
      </View>
      <BottomSheet />
      <BottomSheetV4 />
      <ToastOverlay />
      <DevMenuOverlay />
    </>
  );
}

const styles = StyleSheet.create({
  bottom: { position: 'absolute', bottom: 0, width: '100%' },
});
