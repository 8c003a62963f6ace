import { createContext, useContext, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Illustration } from '@/assets/illustrations/Illustration';
import { Portrait } from '@/assets/illustrations/Portrait';
import { openStream } from '../cameraPreview/openStream';
import { createCallState } from './callState';
import { simulatePractitioner } from './simulatedPractitioner';
import type { VideoCallPublisherProps, VideoCallSessionProps, VideoCallSubscriberProps } from './types';

const IsVisible = createContext(false);

/** A call with a simulated practitioner, who answers after a moment. */
export function VideoCallSession({ ref, eventHandlers = {}, style, children }: VideoCallSessionProps) {
  const [call] = useState(() => createCallState(eventHandlers));
  const [isVisible, setVisible] = useState(false);
  useEffect(() => call.follow(eventHandlers), [call, eventHandlers]);
  useEffect(() => {
    call.begin();
    const see = (event: 'streamCreated' | 'streamDestroyed') => () => {
      setVisible(event === 'streamCreated');
      call.handlers[event]();
    };
    const leave = simulatePractitioner({
      ...call.handlers,
      streamCreated: see('streamCreated'),
      streamDestroyed: see('streamDestroyed'),
    });
    return () => {
      leave();
      call.end();
    };
  }, [call]);

  useImperativeHandle(
    ref,
    () => ({
      getInfos: (tell) => tell({ connectionStatus: call.isConnected() ? 1 : 0 }),
      clean: call.end,
      // Everybody in a call gets its signals, the sender too.
      signal: (signal) => void (call.isConnected() && call.handlers.signal(signal)),
      disconnectSession: call.end,
    }),
    [call],
  );

  return (
    <IsVisible value={isVisible}>
      <View style={[styles.fill, style]}>{children}</View>
    </IsVisible>
  );
}

const allOn = { publishAudio: true, publishVideo: true, cameraPosition: 'front' };

export function VideoCallPublisher({ properties, style }: VideoCallPublisherProps) {
  const { publishAudio, publishVideo, cameraPosition } = properties ?? allOn;
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream | null>(null);

  useEffect(() => {
    const facingMode = cameraPosition === 'front' ? 'user' : 'environment';
    // Without camera or permission the picture stays black, as on a phone.
    return openStream({ audio: true, video: { facingMode } }, setStream);
  }, [cameraPosition]);

  useEffect(() => {
    if (video.current) video.current.srcObject = stream;
    stream?.getAudioTracks().forEach((track) => (track.enabled = publishAudio));
    stream?.getVideoTracks().forEach((track) => (track.enabled = publishVideo));
  }, [stream, publishAudio, publishVideo]);

  return (
    <View style={[styles.fill, styles.black, style]}>
      <video ref={video} autoPlay muted playsInline aria-label="Votre caméra" style={videoStyle} />
    </View>
  );
}

export function VideoCallSubscriber({ style, containerStyle }: VideoCallSubscriberProps) {
  const isVisible = useContext(IsVisible);
  return (
    <View style={containerStyle}>
      {isVisible && (
        <View role="img" accessibilityLabel="Praticien simulé" style={[styles.fill, styles.black, style]}>
          <Illustration viewBox="0 0 100 110">
            <Portrait isPractitioner />
          </Illustration>
        </View>
      )}
    </View>
  );
}

const videoStyle = { width: '100%', height: '100%', objectFit: 'cover' } as const;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  black: { backgroundColor: '#000000' },
});
