import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { Illustration } from '@/assets/illustrations/Illustration';
import { Portrait } from '@/assets/illustrations/Portrait';
import type { VideoCallPublisherProps, VideoCallSessionProps, VideoCallSubscriberProps } from './types';

const ANSWER_DELAY = 1000;

const IsAnswered = createContext(false);

/** A call with a simulated practitioner, who answers after a moment. */
export function VideoCallSession({ ref, eventHandlers, style, children }: VideoCallSessionProps) {
  const [isAnswered, setAnswered] = useState(false);
  const tell = useEffectEvent((event: 'sessionConnected' | 'streamCreated') => eventHandlers?.[event]?.());

  // Everybody in a call gets its signals, the sender too.
  useImperativeHandle(ref, () => ({ signal: (signal) => eventHandlers?.signal?.(signal) }), [eventHandlers]);

  useEffect(() => {
    tell('sessionConnected');
    const timer = setTimeout(() => {
      setAnswered(true);
      tell('streamCreated');
    }, ANSWER_DELAY);
    return () => clearTimeout(timer);
  }, []);

  return (
    <IsAnswered value={isAnswered}>
      <View style={[styles.fill, style]}>{children}</View>
    </IsAnswered>
  );
}

export function VideoCallPublisher({ properties, style }: VideoCallPublisherProps) {
  const { publishAudio, publishVideo, cameraPosition } = properties;
  const video = useRef<HTMLVideoElement>(null);
  const [stream, setStream] = useState<MediaStream | null>(null);

  useEffect(() => {
    let opened: MediaStream | null = null;
    let isShown = true;
    const stop = () => opened?.getTracks().forEach((track) => track.stop());
    const facingMode = cameraPosition === 'front' ? 'user' : 'environment';
    navigator.mediaDevices?.getUserMedia({ audio: true, video: { facingMode } }).then(
      (answer) => {
        opened = answer;
        if (isShown) setStream(answer);
        else stop();
      },
      // Without camera or permission the picture stays black, as on a phone.
      () => {},
    );
    return () => {
      isShown = false;
      stop();
    };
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
  const isAnswered = useContext(IsAnswered);
  return (
    <View style={containerStyle}>
      {isAnswered && (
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
