import { lazy, Suspense } from 'react';
import type * as LeafletMap from './LeafletMap';
import type { MapProps } from './types';

const RETRY_DELAY = 2000;

/** Without the network, the place holder stays until it is back. */
async function fetchMap(): Promise<{ default: typeof LeafletMap.LeafletMap }> {
  try {
    return { default: (await import('./LeafletMap')).LeafletMap };
  } catch (error) {
    // Anything but a file that didn't come is a fault of ours, and shall be reported as one.
    if ((error as Error).name !== 'AsyncRequireError') throw error;
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return fetchMap();
  }
}

const LaterMap = lazy(fetchMap);

export function Map(props: MapProps) {
  return (
    <Suspense fallback={props.placeholder}>
      <LaterMap {...props} />
    </Suspense>
  );
}
