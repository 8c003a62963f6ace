import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { getRouteName } from '@/navigation/navigation';
import { crashReporter } from '@/platform/crashReporter';
import { network } from '@/platform/network';
import { Events } from '@/services/events';
import type { RootState } from '@/store/types';

const TOO_MANY_REQUESTS = 429;

/** Reports that the live connection was refused for its many messages, with what may have sent them. Draws nothing. */
export function DebugUser(): null {
  const store = useStore<RootState>();
  useEffect(
    () =>
      Events.listen(({ type, message }) => {
        if (type !== '@@WS/MESSAGE' || message?.code !== TOO_MANY_REQUESTS) return;
        const { videoSessions, appointments } = store.getState();
        // How many records there are, and no word of what stands in them.
        const count = ({ item, items }: { item: unknown; items: unknown[] }) => ({
          hasItem: Boolean(item),
          items: items.length,
        });
        const report = (netInfo?: string) => {
          crashReporter.setExtra('data', {
            currentRoute: getRouteName(),
            netInfo,
            videoSession: count(videoSessions),
            appointments: count(appointments),
          });
          crashReporter.report('WS_TOO_MANY_REQUESTS');
        };
        network.getType().then(report, () => report());
      }),
    [store],
  );
  return null;
}
