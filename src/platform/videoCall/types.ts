import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Handler = () => void;

export interface VideoCallEventHandlers {
  /** The other side's video begins or ends. */
  streamCreated?: Handler;
  streamDestroyed?: Handler;
  signal?: (event: { data?: string }) => void;
  sessionConnected?: Handler;
  sessionDisconnected?: Handler;
  sessionReconnecting?: Handler;
  sessionReconnected?: Handler;
  error?: Handler;
  /** A failure of the video library itself. */
  otrnError?: Handler;
}

export interface VideoCallHandle {
  /** Sends a text to everybody in the call. */
  signal(signal: { data: string }): void;
}

/** The call lasts as long as this component is on the screen; publisher and subscriber are its children. */
export interface VideoCallSessionProps {
  ref?: Ref<VideoCallHandle>;
  apiKey: string;
  sessionId: string;
  token: string;
  eventHandlers?: VideoCallEventHandlers;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The user's own camera and microphone. */
export interface VideoCallPublisherProps {
  properties: { publishAudio: boolean; publishVideo: boolean; cameraPosition: 'front' | 'back' };
  style?: StyleProp<ViewStyle>;
}

/** The other side's video. */
export interface VideoCallSubscriberProps {
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}
