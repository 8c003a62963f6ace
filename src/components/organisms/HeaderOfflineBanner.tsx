/*
 * Turns the failure counters of `useConnectivityChecks` into three things: flags in the store, one
 * analytics event per break, and a red strip with a message. A counter of -1 means no failure, and
 * the first failure makes it 0. The flags follow at once, whereas the strip waits until the
 * platform's counter has reached the limit. A tap on the strip resets the counters, which hides it
 * until as many failures have come again.
 */
import { useCallback, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { useAppDispatch } from '@/hooks/store';
import { useConnectivityChecks, type FailureCounters } from '@/hooks/useConnectivityChecks';
import { FEATURES, logFirebaseEvent } from '@/services/analytics';
import { t } from '@/services/translation';
import { connectionStatusAction } from '@/store/slices/globalActions';
import { colors } from '@/theme/colors';
import { getStatusBarHeight, normalizeText, sizes, TOUCH_TARGET } from '@/theme/metrics';

/** From the fourth failure in a row on: shorter breaks are not worth a patient's worry. */
const SHOWN_FROM = 3;
const { NETWORK } = FEATURES.SHARED;

/**
 * The platform's counter decides whether there is a message, the external one which. With internal
 * 3 and external 1 the server is blamed; with 3 and 3, the connection.
 */
const messageOf = ({ internal, external }: FailureCounters) => {
  if (internal < SHOWN_FROM) return undefined;
  return external < SHOWN_FROM ? 'kelvo_server_error' : 'not_connected';
};

/**
 * A search that fails is logged from its first failure, but only while the platform itself
 * answers: with internal at 0 to 2 there is no event at all.
 */
const eventOf = (counters: FailureCounters) => {
  const message = messageOf(counters);
  if (message === 'kelvo_server_error') return NETWORK.OFFLINE_BANNER_NO_KELVO;
  if (message === 'not_connected') return NETWORK.OFFLINE_BANNER_NO_INTERNET;
  return counters.internal === -1 && counters.search !== -1 ? NETWORK.OFFLINE_BANNER_ALGOLIA_KO : undefined;
};

/** Tells the patient that the platform cannot be reached, until it can; and tells the store at once. */
export function HeaderOfflineBanner() {
  const dispatch = useAppDispatch();
  // Keeps a break to one event: without it, a change from the server message to the connection
  // message would log a second. A ref, since changing it needs no new render.
  const isReported = useRef(false);
  const { counters, reset } = useConnectivityChecks(
    useCallback(() => {
      isReported.current = false;
    }, []),
  );
  const { internal, external, search } = counters;

  // Depends on the three numbers, not on the `counters` object, so it dispatches only when one of
  // them has changed.
  useEffect(() => {
    dispatch(
      connectionStatusAction({
        internal: internal === -1,
        external: external === -1,
        nodeAlgolia: search === -1,
      }),
    );
  }, [dispatch, internal, external, search]);

  const event = eventOf(counters);
  useEffect(() => {
    if (!event || isReported.current) return;
    isReported.current = true;
    logFirebaseEvent(event);
  }, [event]);

  const message = messageOf(counters);
  if (!message) return null;
  return (
    <View accessibilityRole="alert">
      <TouchableOpacity
        accessibilityHint="Masque ce message"
        style={styles.strip}
        onPress={() => {
          // Without the reset the counters would still be over the limit, and the strip would
          // stay.
          reset();
          dispatch(connectionStatusAction({ sslPinningValid: true }));
        }}
      >
        <Text center style={styles.text}>
          {t(message)}
        </Text>
      </TouchableOpacity>
    </View>
  );
}

/**
 * The strip reaches up under the status bar, and its padding pushes the text below it: with a bar
 * of 24, the text starts at 29.
 */
const styles = StyleSheet.create({
  strip: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingTop: getStatusBarHeight() + 5,
    paddingBottom: 8,
    paddingHorizontal: sizes.appPadding,
    borderBottomLeftRadius: sizes.borderRadius,
    borderBottomRightRadius: sizes.borderRadius,
    backgroundColor: colors.red,
  },
  text: { fontSize: normalizeText(7), color: colors.trueWhite },
});
