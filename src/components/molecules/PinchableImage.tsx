import { useState } from 'react';
import {
  Platform,
  StyleSheet,
  useWindowDimensions,
  View,
  type ImageResizeMode,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { ImageSource } from '@/hooks/useCipherDecryptFile';
import { Image } from './Image';

const isBrowser = Platform.OS === 'web';
const DOUBLE_TAP_SCALE = 2.5;
/** Browsers know it, the library's types don't. */
const SCROLL_ONLY = 'pan-x pan-y' as 'pan-x';
const spring = { duration: 300, dampingRatio: 1 };

export interface PinchableImageProps {
  imageSource?: ImageSource;
  resizeMode?: ImageResizeMode;
  /** Its size; the window's width and most of its height by default. */
  style?: StyleProp<ImageStyle>;
  onError?: () => void;
}

/**
 * A picture that follows two fingers and springs back when they leave it.
 * A double tap enlarges the place under it until the next one; meanwhile one finger moves the picture.
 */
export function PinchableImage({ imageSource, resizeMode = 'contain', style, onError }: PinchableImageProps) {
  const { width, height } = useWindowDimensions();
  const [box, setBox] = useState({ width, height });
  const [isEnlarged, setEnlarged] = useState(false);
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  /** Where a gesture began; the fingers' place counts from the picture's middle. */
  const start = useSharedValue({ scale: 1, x: 0, y: 0, fingers: { x: 0, y: 0 } });
  const corner = useSharedValue({ x: 0, y: 0 });
  const motion = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));

  const moveTo = (toScale: number, toX: number, toY: number) => {
    'worklet';
    scale.set(withSpring(toScale, spring));
    x.set(withSpring(toX, spring));
    y.set(withSpring(toY, spring));
    scheduleOnRN(setEnlarged, toScale > 1);
  };
  const begin = (fingers = { x: 0, y: 0 }) => {
    'worklet';
    start.set({ scale: scale.get(), x: x.get(), y: y.get(), fingers });
  };
  const fromMiddle = ({ focalX, focalY }: { focalX: number; focalY: number }) => {
    'worklet';
    const { x: left, y: top } = corner.get();
    return { x: focalX - left - box.width / 2, y: focalY - top - box.height / 2 };
  };

  const pinch = Gesture.Pinch()
    .onTouchesDown(({ allTouches: [touch] }) => {
      // A browser counts the fingers' place from the window's corner, phones from the picture's.
      if (isBrowser && touch) corner.set({ x: touch.absoluteX - touch.x, y: touch.absoluteY - touch.y });
    })
    .onStart((event) => begin(fromMiddle(event)))
    .onUpdate((event) => {
      const from = start.get();
      const fingers = fromMiddle(event);
      scale.set(from.scale * event.scale);
      // What lay between the fingers stays there.
      x.set(fingers.x - (from.fingers.x - from.x) * event.scale);
      y.set(fingers.y - (from.fingers.y - from.y) * event.scale);
    })
    .onEnd(() => moveTo(1, 0, 0));

  const pan = Gesture.Pan()
    // Otherwise the list around the picture takes the finger.
    .enabled(isEnlarged)
    .maxPointers(1)
    .onStart(() => begin())
    .onUpdate(({ translationX, translationY }) => {
      const from = start.get();
      const farthestX = (box.width * (from.scale - 1)) / 2;
      const farthestY = (box.height * (from.scale - 1)) / 2;
      x.set(Math.min(farthestX, Math.max(-farthestX, from.x + translationX)));
      y.set(Math.min(farthestY, Math.max(-farthestY, from.y + translationY)));
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((event) => {
      if (isEnlarged) return moveTo(1, 0, 0);
      const away = DOUBLE_TAP_SCALE - 1;
      moveTo(DOUBLE_TAP_SCALE, (box.width / 2 - event.x) * away, (box.height / 2 - event.y) * away);
    });

  return (
    <GestureDetector
      gesture={Gesture.Race(pinch, pan, doubleTap)}
      touchAction={isEnlarged ? 'none' : SCROLL_ONLY}
    >
      <View style={styles.frame} onLayout={({ nativeEvent }) => setBox(nativeEvent.layout)}>
        <Animated.View style={motion}>
          <Image
            source={imageSource}
            resizeMode={resizeMode}
            onError={onError}
            style={[{ width, height: height - 200 }, style]}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
