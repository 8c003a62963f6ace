import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { TOUCH_TARGET } from '@/theme/metrics';

export interface AccordionProps {
  header: ReactNode;
  accessibilityLabel?: string;
  /** Makes its parent decide, by `onToggle`. */
  isOpen?: boolean;
  isOpenAtFirst?: boolean;
  onToggle?: (isOpen: boolean) => void;
  /** How long it opens and closes, in milliseconds. */
  motionTime?: number;
  /** Of the header. */
  testID?: string;
  analyticsID?: string;
  children?: ReactNode;
}

/** A header that opens and closes what belongs to it. */
export function Accordion({
  header,
  accessibilityLabel,
  isOpen: isHeldOpen,
  isOpenAtFirst = false,
  onToggle,
  motionTime: wishedTime = 400,
  testID,
  analyticsID,
  children,
}: AccordionProps) {
  const [isOwnOpen, setOwnOpen] = useState(isOpenAtFirst);
  const isOpen = isHeldOpen ?? isOwnOpen;
  const motionTime = useReducedMotion() ? 0 : wishedTime;

  // What was open from the start is there at once; what opens later grows from nothing to its measured height.
  const [contentHeight, setContentHeight] = useState<number | undefined>(isOpen ? undefined : 0);
  // The content stays until the panel has closed over it.
  const [isDrawn, setDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setDrawn(true);
  useEffect(() => {
    if (isOpen) return;
    const closed = setTimeout(() => {
      setDrawn(false);
      setContentHeight(0);
    }, motionTime);
    return () => clearTimeout(closed);
  }, [isOpen, motionTime]);

  const toggle = () => {
    setOwnOpen(!isOpen);
    onToggle?.(!isOpen);
  };
  return (
    <View>
      <TouchableOpacity
        testID={testID}
        analyticsID={analyticsID}
        accessibilityLabel={accessibilityLabel}
        aria-expanded={isOpen}
        onPress={toggle}
        style={styles.header}
      >
        {header}
      </TouchableOpacity>
      {isDrawn ? (
        <Animated.View
          style={[
            styles.panel,
            {
              height: isOpen ? contentHeight : 0,
              transitionProperty: 'height',
              transitionDuration: motionTime,
            },
          ]}
        >
          <View
            onLayout={({ nativeEvent }) => setContentHeight(nativeEvent.layout.height)}
            // On phones, a panel without a height leaves none to what is laid out in it.
            style={contentHeight !== undefined && styles.content}
          >
            {children}
          </View>
        </Animated.View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: TOUCH_TARGET, justifyContent: 'center' },
  panel: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, left: 0, right: 0 },
});
