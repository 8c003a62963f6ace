import { useCallback, useRef } from 'react';
import { Platform, type ScrollView as PlatformScrollView, type View } from 'react-native';
import { ScrollView, type ScrollViewProps } from '@/components/atoms/ScrollView';
import { AboveKeyboard } from './AboveKeyboard';
import { ScrollToField } from './scrollToField';

/** What stays in sight above a field that is scrolled to. */
const ABOVE = 60;

/**
 * A page that scrolls, whose focused field stays above the keyboard and whose faulty field comes into sight.
 * iOS moves the content itself; on Android the page gives up the keyboard's height and the system scrolls to the field.
 */
export function FormScroll({ style, children, ...rest }: ScrollViewProps) {
  const frame = useRef<View>(null);
  const scroll = useRef<PlatformScrollView>(null);
  const offset = useRef(0);

  const scrollToField = useCallback((field: View) => {
    frame.current?.measureInWindow((_x, frameY) =>
      field.measureInWindow((_fieldX, y) =>
        scroll.current?.scrollTo({ y: Math.max(0, offset.current + y - frameY - ABOVE) }),
      ),
    );
  }, []);

  return (
    <AboveKeyboard frame={frame} enabled={Platform.OS === 'android'} style={style}>
      <ScrollView
        ref={scroll}
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        {...rest}
      >
        <ScrollToField value={scrollToField}>{children}</ScrollToField>
      </ScrollView>
    </AboveKeyboard>
  );
}
