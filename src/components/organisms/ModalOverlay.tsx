import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { GestureRoot } from '@/components/atoms/GestureRoot';
import { Modal } from '@/components/atoms/Modal';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useFocusReturn } from '@/hooks/useFocusReturn';

export interface ModalOverlayProps {
  visible?: boolean;
  children?: ReactNode;
  /** For the container of the content, which lies at the top and above the backdrop. */
  style?: StyleProp<ViewStyle>;
  /** For the backdrop. */
  styleContainer?: StyleProp<ViewStyle>;
  /** Also run by the back and the escape key. Without it, only the caller closes the layer. */
  onDismiss?: () => void;
  /** How long the layer takes to appear, in milliseconds. */
  fadeDuration?: number;
  accessibilityLabel?: string;
}

/** A layer over the whole app, dimmed around its content. It keeps the focus until it goes. */
export function ModalOverlay({
  visible = false,
  children,
  style,
  styleContainer,
  onDismiss,
  fadeDuration = 150,
  accessibilityLabel,
}: ModalOverlayProps) {
  useFocusReturn(visible);
  const backdrop = [StyleSheet.absoluteFill, styles.backdrop, styleContainer];
  return (
    <Modal
      transparent
      visible={visible}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={() => onDismiss?.()}
      accessibilityLabel={accessibilityLabel}
    >
      <GestureRoot style={styles.window}>
        <Animated.View
          style={[
            styles.window,
            { animationName: { from: { opacity: 0 } }, animationDuration: fadeDuration },
          ]}
        >
          {/* Before the backdrop, so that the focus falls on the content first. */}
          <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.room}>
            <View pointerEvents="box-none" style={style}>
              {children}
            </View>
          </KeyboardAvoidingView>
          {onDismiss ? (
            <TouchableOpacity
              activeOpacity={0.9}
              accessibilityLabel="Fermer"
              onPress={() => onDismiss()}
              style={backdrop}
            />
          ) : (
            <View style={backdrop} />
          )}
        </Animated.View>
      </GestureRoot>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  /** What the keyboard leaves free. */
  room: { ...StyleSheet.absoluteFill, zIndex: 1 },
  backdrop: { backgroundColor: 'rgba(0,0,0,0.75)' },
});
