import RNCallKeep from 'react-native-callkeep';
import type { SystemCall } from './types';

type Setup = Parameters<typeof RNCallKeep.setup>[0];

let isSetUp = false;

/** iOS alone makes calls, so Android gets no phone account. */
function setUp(): void {
  if (isSetUp) return;
  isSetUp = true;
  // The phone's list of recent calls shall not tell of a consultation.
  const ios: Setup['ios'] = { appName: 'Kelvo', supportsVideo: true, includesCallsInRecents: false };
  void RNCallKeep.setup({ ios } as Setup);
}

export const systemCall: SystemCall = {
  start(uuid, handle) {
    setUp();
    RNCallKeep.startCall(uuid, handle);
  },
  markActive: (uuid) => RNCallKeep.reportConnectedOutgoingCallWithUUID(uuid),
  end: (uuid) => RNCallKeep.endCall(uuid),
  listen({ onAnswer, onEnd }) {
    const subscriptions = [
      RNCallKeep.addEventListener('answerCall', onAnswer),
      RNCallKeep.addEventListener('endCall', onEnd),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  },
};
