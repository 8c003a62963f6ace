import { useState, type ReactNode, type RefObject } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

export interface AboveKeyboardProps {
  /** Gets hold of the page's frame. */
  frame: RefObject<View | null>;
  enabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page that gives up the room that the keyboard takes. */
export function AboveKeyboard({ frame, enabled, style, children }: AboveKeyboardProps) {
  const [top, setTop] = useState(0);
  return (
    <View
      ref={frame}
      style={[styles.fill, style]}
      // Android's `measureInWindow` begins below the status bar; the keyboard's place does not.
      onLayout={() => frame.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY))}
    >
      <KeyboardAvoidingView
        enabled={enabled}
        behavior="padding"
        // The keyboard's place is known on the screen, the page's own only within its parent.
        keyboardVerticalOffset={top}
        style={styles.fill}
      >
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
