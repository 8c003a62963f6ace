import type { ReactNode } from 'react';
import { OpenTokNetworkTest } from '@/features/teleconsultation/call/networkTest/OpenTokNetworkTest';
import { messageToast } from '@/services/messages';

interface ScreenRow {
  name: string;
  screen: ReactNode;
  /** What its route would tell it. */
  params?: object;
}

/** Whole screens that no route leads to. A new one needs its row here, and nothing else. */
export const screens: readonly ScreenRow[] = [
  {
    name: 'OpenTokNetworkTest',
    screen: (
      <OpenTokNetworkTest
        videoSession={{ sessionId: 'gallery', token: '' }}
        getOpenTokNetworkTestResult={(result) => messageToast(result)}
      />
    ),
  },
];
