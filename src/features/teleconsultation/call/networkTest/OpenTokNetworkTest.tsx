// Only the gallery uses this file.
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { getEnv } from '@/config/getEnv';
import { VideoCallPublisher, VideoCallSession, VideoCallSubscriber } from '@/platform/videoCall';
import type { VideoCallHandle } from '@/platform/videoCall/types';
import {
  AudioStats,
  CHECK_AUDIO_QUALITY_BANDWIDTH_TOO_LOW,
  CHECK_AUDIO_VIDEO_FAIL,
  CHECK_VIDEO_QUALITY_AUDIO_VIDEO,
  VideoStats,
} from './networkStats';

interface OpenTokNetworkTestProps {
  videoSession: { sessionId: string; token: string };
  getOpenTokNetworkTestResult: (result: string) => void;
}

/** Sends this device's own stream there and back, and tells what the connection can carry. */
export function OpenTokNetworkTest({ videoSession, getOpenTokNetworkTestResult }: OpenTokNetworkTestProps) {
  const [{ sessionId, token }] = useState(videoSession);
  const call = useRef<VideoCallHandle>(null);
  const stats = useRef<{ video: VideoStats; audio: AudioStats }>(undefined);

  const handleStreamCreatedEvent = () => {
    stats.current = { video: new VideoStats(), audio: new AudioStats() };
  };
  const disconnect = () => call.current?.disconnectSession();

  return (
    <SafeAreaView style={styles.page}>
      <VideoCallSession
        ref={call}
        apiKey={getEnv('TOKBOX_API_KEY')}
        sessionId={sessionId}
        token={token}
        eventHandlers={{
          sessionConnected: () => getOpenTokNetworkTestResult('SESSION_CONNECTED'),
          error: () => getOpenTokNetworkTestResult(CHECK_AUDIO_VIDEO_FAIL),
        }}
      >
        <VideoCallPublisher eventHandlers={{ streamCreated: handleStreamCreatedEvent }} />
        <VideoCallSubscriber
          subscribeToSelf
          eventHandlers={{
            connected: () => getOpenTokNetworkTestResult('RUNNING'),
            videoNetworkStats: async ({ videoStats }) => {
              const verdict = await stats.current?.video.init(videoStats);
              if (!verdict) return;
              getOpenTokNetworkTestResult(verdict.result);
              if (verdict.result === CHECK_VIDEO_QUALITY_AUDIO_VIDEO) disconnect();
            },
            audioNetworkStats: async ({ audioStats }) => {
              const verdict = await stats.current?.audio.init(audioStats);
              if (!verdict) return;
              if (verdict.result === CHECK_AUDIO_QUALITY_BANDWIDTH_TOO_LOW)
                getOpenTokNetworkTestResult(verdict.result);
              disconnect();
            },
          }}
        />
      </VideoCallSession>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
