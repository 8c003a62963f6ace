import { useEffect, useEffectEvent } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useAppSelector } from '@/hooks/store';

const SHOWN = 50;
const timing = { duration: 500 };

const progressOf = (width: number) => {
  'worklet';
  return Math.min(Math.max(width / SHOWN, 0), 1);
};

/** The motion of the search's header, whose icon makes room for itself. */
export function usePatSearchAnimations() {
  const entityValue = useAppSelector(({ mainSearch }) => mainSearch.entity.inputValue);
  const transX = useSharedValue(0);

  // The value stands in each style itself: one that only a function of theirs reads wouldn't move them.
  const animatedIconSearchStyle = useAnimatedStyle(() => {
    const progress = progressOf(transX.get());
    return {
      width: 30 * progress,
      marginLeft: 10 * progress,
      marginRight: 10 * progress,
      opacity: progress,
    };
  });
  const animatedInputSearchContainerStyle = useAnimatedStyle(() => ({
    paddingLeft: 16 * (1 - progressOf(transX.get())),
  }));

  const displayAnimatedIconSearchStyle = () => transX.set(withTiming(SHOWN, timing));
  const hideAnimatedSearchIconSearchStyle = () => transX.set(withTiming(0, timing));

  const showForText = useEffectEvent((text: string) => {
    if (text.trim() !== '' && transX.get() === 0) displayAnimatedIconSearchStyle();
  });
  useEffect(() => showForText(entityValue), [entityValue]);

  return {
    animatedIconSearchStyle,
    animatedInputSearchContainerStyle,
    displayAnimatedIconSearchStyle,
    hideAnimatedSearchIconSearchStyle,
  };
}
