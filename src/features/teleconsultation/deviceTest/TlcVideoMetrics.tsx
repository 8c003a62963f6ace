import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button2 } from '@/forms/inputs/Button2';
import { CameraPreview } from '@/platform/cameraPreview';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { colors } from '@/theme/colors';
import { sizes } from '@/theme/metrics';
import { DeviceCard } from './DeviceCard';
import { useDevicePermission } from './useDevicePermission';

/** Shows what the front camera sees until the screen closes. */
export function TlcVideoMetrics() {
  const [isGranted, handleAskPermissions] = useDevicePermission('CAMERA');
  const [isPreviewing, setPreviewing] = useState(false);
  const handleStartVideoTest = () => (isGranted ? setPreviewing(true) : void handleAskPermissions());

  return (
    <DeviceCard iconName="video-camera" title={t('TLC_TEST_VIDEO_TITLE')}>
      {isPreviewing ? (
        <View style={styles.preview}>
          <CameraPreview
            onFailure={() => {
              setPreviewing(false);
              messageError(t('TLC_TEST_CAMERA_FAILED'));
            }}
          />
        </View>
      ) : (
        <Button2
          outline
          primary
          testID="TlcVideoMetrics/Test"
          text={t('TLC_TEST_CAMERA')}
          onPress={handleStartVideoTest}
        />
      )}
    </DeviceCard>
  );
}

const styles = StyleSheet.create({
  preview: {
    width: '30%',
    height: 150,
    overflow: 'hidden',
    borderRadius: sizes.borderRadius,
    backgroundColor: colors.black,
  },
});
