/*
 * Lists the maps applications found on the phone, with a row for cancelling below, and opens the
 * chosen one at the given coordinates. The phone is asked once, after the first drawing; until it
 * answers, the title, the message and the cancel row already stand there. A choice and a
 * cancellation both end in `onClose`.
 */
import { useEffect, useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { Text } from '@/components/atoms/Text';
import { TouchableOpacity } from '@/components/atoms/TouchableOpacity';
import { colors } from '@/theme/colors';
import { sizes, TOUCH_TARGET } from '@/theme/metrics';
import type { MapPoint } from '../map/types';
import { installedMapsApplications, type MapsApplication } from './mapsApplications';

export interface MapsChooserProps extends MapPoint {
  dialogTitle: string;
  dialogMessage: string;
  cancelText: string;
  /** After a choice as after a cancellation. */
  onClose: () => void;
}

/** Lets the user choose the maps application that shows a place. */
export function MapsChooser({
  latitude,
  longitude,
  dialogTitle,
  dialogMessage,
  cancelText,
  onClose,
}: MapsChooserProps) {
  const [applications, setApplications] = useState<MapsApplication[]>([]);
  useEffect(() => {
    void installedMapsApplications().then(setApplications);
  }, []);

  // The text is the key as well, so no two applications may share a name.
  const row = (text: string, onPress: () => void) => (
    <TouchableOpacity key={text} style={styles.row} onPress={onPress} accessibilityLabel={text}>
      <Text center>{text}</Text>
    </TouchableOpacity>
  );
  return (
    <View style={styles.page}>
      <Text h3 center>
        {dialogTitle}
      </Text>
      <Text center>{dialogMessage}</Text>
      {applications.map(({ name, url }) =>
        row(name, () => {
          // Closes at once, without waiting for the other application to open. The empty `catch`
          // keeps a failed opening from becoming an unhandled rejection.
          onClose();
          Linking.openURL(url({ latitude, longitude })).catch(() => {});
        }),
      )}
      {row(cancelText, onClose)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { padding: sizes.appPadding },
  row: {
    minHeight: TOUCH_TARGET,
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.separator,
  },
});
