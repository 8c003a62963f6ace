import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

type Handler = () => void;

export interface VideoCallEventHandlers {
  /** The other side's video begins or ends; it ends with the call, too. */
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

export interface VideoCallInfos {
  /** 1 while the call is connected. */
  connectionStatus: number;
}

export interface VideoCallHandle {
  /** Nothing comes back from a call that the device no longer knows. */
  getInfos(tell: (infos?: VideoCallInfos) => void): void;
  /** Lets go of the call; the component has to leave the screen with it. */
  clean(): void;
  /** Sends a text to everybody in the call. It is lost while nobody is connected. */
  signal(signal: { data: string }): void;
  disconnectSession(): void;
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
  /** The library's own settings when absent. */
  properties?: { publishAudio: boolean; publishVideo: boolean; cameraPosition: 'front' | 'back' };
  eventHandlers?: { streamCreated?: (stream: object) => void };
  style?: StyleProp<ViewStyle>;
}

/** Counted since the video began to arrive. */
export interface VideoCallVideoStats {
  videoBytesReceived: number;
  videoPacketsLost: number;
  videoPacketsReceived: number;
}
export interface VideoCallAudioStats {
  audioBytesReceived: number;
  audioPacketsLost: number;
  audioPacketsReceived: number;
}

export interface VideoCallSubscriberEventHandlers {
  connected?: Handler;
  /** The phones' only: a browser's practitioner is simulated, and nothing comes over the network. */
  videoNetworkStats?: (event: { videoStats: VideoCallVideoStats }) => void;
  audioNetworkStats?: (event: { audioStats: VideoCallAudioStats }) => void;
}

/** The other side's video. */
export interface VideoCallSubscriberProps {
  /** Also receives what this device publishes, to measure how well it arrives. */
  subscribeToSelf?: boolean;
  eventHandlers?: VideoCallSubscriberEventHandlers;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
}
