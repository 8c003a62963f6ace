import { useState } from 'react';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { Icon } from '@/components/atoms/Icon';
import { Modal } from '@/components/atoms/Modal';
import { Text } from '@/components/atoms/Text';
import { PinchableImage } from '@/components/molecules/PinchableImage';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';

/** How far down a finger has to move to close the pictures. */
const CLOSING_DISTANCE = 90;

export interface PictureViewerProps {
  /** The addresses of the pictures. */
  pictures: string[];
  onClose: () => void;
}

/** Pictures over the whole screen, one beside the other. */
export function PictureViewer({ pictures, onClose }: PictureViewerProps) {
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [index, setIndex] = useState(0);

  const swipeDown = Gesture.Pan()
    .activeOffsetY(25)
    .failOffsetX([-15, 15])
    .onEnd(({ translationY }) => {
      if (translationY > CLOSING_DISTANCE) scheduleOnRN(onClose);
    });
  return (
    <Modal
      transparent
      visible
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      accessibilityLabel="Photos"
      onRequestClose={onClose}
    >
      <GestureHandlerRootView style={styles.page}>
        <View style={[styles.bar, { marginTop: insets.top }]}>
          <Text white accessibilityLiveRegion="polite">
            {pictures.length > 1 ? `${index + 1} / ${pictures.length}` : ''}
          </Text>
          <Icon
            name="close"
            size={30}
            color={colors.trueWhite}
            pressContainerStyle={styles.close}
            onPress={onClose}
          />
        </View>
        <GestureDetector gesture={swipeDown} touchAction="pan-x">
          <FlatList
            horizontal
            pagingEnabled
            showsHorizontalScrollIndicator={false}
            data={pictures}
            keyExtractor={(uri, position) => `${position}-${uri}`}
            getItemLayout={(_data, position) => ({
              length: width,
              offset: width * position,
              index: position,
            })}
            scrollEventThrottle={100}
            onScroll={({ nativeEvent }) => setIndex(Math.round(nativeEvent.contentOffset.x / width))}
            renderItem={({ item: uri }) => (
              <PinchableImage
                imageSource={{ uri }}
                style={{ width, height: height - insets.top - 2 * TOUCH_TARGET }}
              />
            )}
          />
        </GestureDetector>
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'rgba(0,0,0,0.94)' },
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 20 },
  close: {
    width: TOUCH_TARGET + 8,
    height: TOUCH_TARGET + 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
