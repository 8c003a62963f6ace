import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import type { CardHcd } from '@/models/CardHcd';

/**
 * The store holds one booking. A screen that was left open in another tab closes once another booking takes the place
 * of its own: it would show that one, or nothing.
 */
export function useOneBooking(item: CardHcd): void {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const [own] = useState(item);

  const giveWay = useEffectEvent(() => {
    const stack = navigation.getState();
    if (navigation.isFocused() || !stack?.routes.some(({ key }) => key === source)) return;
    navigation.dispatch({ ...StackActions.pop(), source, target: stack.key });
  });
  useEffect(() => {
    if (item !== own) giveWay();
  }, [item, own]);
}
