import { OTPublisher, OTSession, OTSubscriber, type OTSessionSessionOptions } from 'opentok-react-native';
import { useEffect, useState } from 'react';
import { Platform } from 'react-native';
import type { VideoCallPublisherProps, VideoCallSessionProps, VideoCallSubscriberProps } from './types';

// Two native video views overlap: Android has to be told which one lies on top.
const options: OTSessionSessionOptions | undefined =
  Platform.OS === 'android' ? { androidOnTop: 'publisher', useTextureViews: true } : undefined;

export function VideoCallSession({ ref, eventHandlers, ...props }: VideoCallSessionProps) {
  // The library keeps the first handlers that it gets, so this one record takes in those of each later showing.
  const [handlers] = useState(() => ({ ...eventHandlers }));
  useEffect(() => void Object.assign(handlers, eventHandlers), [handlers, eventHandlers]);
  return <OTSession {...props} eventHandlers={handlers} ref={ref as never} options={options} />;
}

export function VideoCallPublisher(props: VideoCallPublisherProps) {
  return <OTPublisher {...props} />;
}

export function VideoCallSubscriber(props: VideoCallSubscriberProps) {
  return <OTSubscriber {...props} properties={{ scaleBehavior: 'fit' }} />;
}
