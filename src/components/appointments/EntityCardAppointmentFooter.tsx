/*
 * Draws the bars under an appointment card and connects them to what they do. useActions gives a
 * handler, or undefined, for each action name. The footer keeps the bars that have a handler and
 * those marked 'none', which are plain text. The caller decides which bars come in, with their
 * labels, colours and order.
 */
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { Typography } from '@/components/atoms/Typography';
import { useFillTunnelTlcWithAppointment } from '@/components/teleconsultation/useFillTunnelTlcWithAppointment';
import type { Appointments } from '@/models/Appointments';
import { navigation } from '@/navigation/navigation';
import { TLC_DEVICE_TEST } from '@/navigation/routes';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { TOUCH_TARGET } from '@/theme/metrics';
import { directionsPlace, openDirections } from './directions';
import type { FooterBar } from './footer';
import { useRetakeAppointment } from './useRetakeAppointment';

interface EntityCardAppointmentFooterProps {
  appointment: Appointments;
  /**
   * The action is also the React key, so no two bars of one footer may share it.
   */
  bars: FooterBar[];
}

/** What each bar does; one that has nowhere to lead isn't drawn. */
function useActions(appointment: Appointments): Record<FooterBar['action'], (() => void) | undefined> {
  const { handleTakeAgain } = useRetakeAppointment();
  const [fillChecklist] = useFillTunnelTlcWithAppointment();
  // Without a place the directions entry is falsy, which is how its bar gets filtered out.
  const place = directionsPlace(appointment.cardHcd);
  // The Record type asks for an entry for each action a FooterBar can have, so a new action
  // doesn't compile until it is handled here.
  return {
    retake: () => handleTakeAgain(appointment.cardHcd),
    directions: place && (() => void openDirections(place)),
    deviceTest: () => navigation.navigate(TLC_DEVICE_TEST, { appointment }),
    join: () => fillChecklist(appointment),
    none: undefined,
  };
}

export function EntityCardAppointmentFooter({ appointment, bars }: EntityCardAppointmentFooterProps) {
  // Called before the early return below, since the hooks inside it must run on each render.
  const actions = useActions(appointment);
  // With the bars directions and join and no place, only join is left, and it takes the whole
  // width.
  const drawn = bars.filter(({ action }) => action === 'none' || actions[action]);
  if (drawn.length === 0) return null;
  return (
    <View style={styles.footer}>
      {drawn.map(({ action, label, color, textColor = colors.trueWhite }) => {
        // Shared by both kinds of bar, so they look alike whether or not they can be pressed.
        const text = (
          <Typography fontSize={14} fontFamily={fonts.semiBold} color={textColor} style={styles.label}>
            {t(label)}
          </Typography>
        );
        const look = [styles.bar, { backgroundColor: color }];
        // A 'none' bar is a plain View: it has no press feedback and no testID.
        return action === 'none' ? (
          <View key={action} style={look}>
            {text}
          </View>
        ) : (
          <TouchableOpacity
            key={action}
            testID={`EntityCardAppointment/${action}`}
            style={look}
            onPress={actions[action]}
          >
            {text}
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Hidden overflow cuts the bars' backgrounds to the rounded bottom corners. Bars share the width
 * equally through flex.
 */
const styles = StyleSheet.create({
  footer: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  bar: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: 8,
    paddingVertical: 6,
  },
  label: { textAlign: 'center' },
});
