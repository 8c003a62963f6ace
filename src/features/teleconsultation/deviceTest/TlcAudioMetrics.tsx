import { useEffect, useRef, useState } from 'react';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { Typography } from '@/components/atoms/Typography';
import { Button2 } from '@/forms/inputs/Button2';
import { measureSoundLevel } from '@/platform/soundLevel';
import { messageError } from '@/services/messages';
import { t } from '@/services/translation';
import { DeviceCard } from './DeviceCard';
import { LevelBars } from './LevelBars';
import { levelWidth } from './levelWidth';
import { useDevicePermission } from './useDevicePermission';

/** Shows what the microphone hears until the screen closes. */
export function TlcAudioMetrics() {
  const [isGranted, handleAskPermissions] = useDevicePermission('MICRO');
  const [isRecording, setRecording] = useState(false);
  const level = useSharedValue(0);
  const stop = useRef<() => void>(undefined);

  const onStopRecord = () => {
    stop.current?.();
    stop.current = undefined;
  };
  useEffect(() => () => stop.current?.(), []);

  const onStartRecord = () => {
    setRecording(true);
    stop.current = measureSoundLevel(
      (decibels) => level.set(withTiming(levelWidth(decibels), { duration: 100 })),
      () => {
        onStopRecord();
        setRecording(false);
        messageError(t('TLC_TEST_MICRO_FAILED'));
      },
    );
  };
  const handleStartAudioTest = () => (isGranted ? onStartRecord() : void handleAskPermissions());

  return (
    <DeviceCard iconName="microphone" title={t('TLC_TEST_AUDIO_TITLE')}>
      <Typography testID="TLC/AUDIO_HELP">{t('TLC_TEST_AUDIO_HELP_INDICATOR')}</Typography>
      {isRecording ? (
        <LevelBars level={level} />
      ) : (
        <Button2
          outline
          primary
          testID="TlcAudioMetrics/Test"
          text={t('TLC_TEST_MICRO')}
          onPress={handleStartAudioTest}
        />
      )}
    </DeviceCard>
  );
}
