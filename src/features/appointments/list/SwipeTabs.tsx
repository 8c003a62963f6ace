import { useRef, useState, type ReactNode } from 'react';
import {
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView as PlatformScrollView,
} from 'react-native';
import { ScrollView } from '@/components/atoms/ScrollView';
import { screenWidth } from '@/theme/metrics';
import { SegmentedControl } from './SegmentedControl';

interface SwipeTabsProps {
  titles: readonly string[];
  /** The pages, one for each title. */
  children: ReactNode[];
  onChange?: (index: number) => void;
}

/** Pages side by side, changed by a swipe or by their titles. */
export function SwipeTabs({ titles, children, onChange }: SwipeTabsProps) {
  const pager = useRef<PlatformScrollView>(null);
  const current = useRef(0);
  const [index, setIndex] = useState(0);
  const [width, setWidth] = useState(screenWidth);

  // A title only moves the pager: which page is in front, its position alone decides.
  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const next = Math.round(nativeEvent.contentOffset.x / width);
    if (next === current.current || !titles[next]) return;
    current.current = next;
    setIndex(next);
    onChange?.(next);
  };
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    setWidth(nativeEvent.layout.width);
    pager.current?.scrollTo({ x: current.current * nativeEvent.layout.width, animated: false });
  };
  return (
    <>
      <SegmentedControl
        titles={titles}
        index={index}
        onPress={(next) => pager.current?.scrollTo({ x: next * width, animated: true })}
      />
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        scrollEventThrottle={16}
        onScroll={handleScroll}
        onLayout={handleLayout}
      >
        {children.map((page, position) => (
          <View
            key={titles[position]}
            // A screen reader stays on the page that is to be seen.
            accessibilityElementsHidden={position !== index}
            importantForAccessibility={position === index ? 'auto' : 'no-hide-descendants'}
            style={{ width, height: '100%' }}
          >
            {page}
          </View>
        ))}
      </ScrollView>
    </>
  );
}
