import {
  useNavigation,
  useRoute,
  type EventArg,
  type NavigationAction,
  type RouteProp,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';
import { BackButton } from '@/components/atoms/BackButton';
import type { RouteParams } from '@/navigation/routeParams';
import type { TunnelStep } from '@/store/slices/tunnel';
import { css } from '@/theme/styles';
import { turnToPageAt } from './pager';
import { leavesOnBack } from './tunnelRules';

/** Going back shows the page before, and leaves the booking from the first one. The step also names the screen. */
export function useTunnelBack(offset: number, step?: TunnelStep): void {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'appointment_tunnel'>>();
  const isLast = leavesOnBack({ offset, step, forcePop: params?.forcePop });

  const goBack = useEffectEvent(() => {
    if (isLast) navigation.goBack();
    else turnToPageAt(offset - css.SCREEN_WIDTH);
  });

  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <BackButton testID="AppointmentTunnel/Back" onPress={() => goBack()} />,
    });
  }, [navigation]);

  // A swipe from the edge turns the page too, until there is none before.
  useEffect(() => navigation.setOptions({ gestureEnabled: isLast }), [navigation, isLast]);

  // A browser's back button goes for the screen.
  const handleRemoval = useEffectEvent(
    (event: EventArg<'beforeRemove', true, { action: NavigationAction }>) => {
      if (isLast || event.data.action.type !== 'GO_BACK') return;
      event.preventDefault();
      goBack();
    },
  );
  useEffect(() => navigation.addListener('beforeRemove', (event) => handleRemoval(event)), [navigation]);

  const title = step?.title;
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);

  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => {
      // The key belongs to whatever lies above, a relative's form for instance.
      if (!navigation.isFocused()) return false;
      goBack();
      return true;
    });
    return () => listener.remove();
  }, [navigation]);
}
