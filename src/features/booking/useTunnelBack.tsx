import {
  useNavigation,
  useRoute,
  type EventArg,
  type NavigationAction,
  type RouteProp,
} from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler, Platform, StyleSheet } from 'react-native';
import { Icon } from '@/components/atoms/Icon';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import type { RouteParams } from '@/navigation/routeParams';
import { PatAppointmentTunnelScrollView } from '@/services/handles';
import type { TunnelStep } from '@/store/slices/tunnel';
import { colors } from '@/theme/colors';
import { TOUCH_TARGET } from '@/theme/metrics';
import { css } from '@/theme/styles';
import { leavesOnBack } from './tunnelRules';

const BackButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    testID="AppointmentTunnel/Back"
    accessibilityLabel="Retour"
    onPress={onPress}
    style={styles.button}
  >
    <Icon name={Platform.OS === 'ios' ? 'chevron-back' : 'arrow-back'} color={colors.trueWhite} size={24} />
  </TouchableOpacity>
);

/** Going back shows the page before, and leaves the booking from the first one. The step also names the screen. */
export function useTunnelBack(offset: number, step?: TunnelStep): void {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RouteParams, 'appointment_tunnel'>>();
  const isLast = leavesOnBack({ offset, step, forcePop: params?.forcePop });

  const goBack = useEffectEvent(() => {
    if (isLast) navigation.goBack();
    else {
      PatAppointmentTunnelScrollView.current?.scrollTo({
        x: offset - css.SCREEN_WIDTH,
        y: 0,
        animated: true,
      });
    }
  });

  useEffect(() => {
    navigation.setOptions({
      headerLeft: () => <BackButton onPress={() => goBack()} />,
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

const styles = StyleSheet.create({
  button: {
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
