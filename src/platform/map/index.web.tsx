/*
 * Fetches the Leaflet map only when a map is first drawn, showing the parent's placeholder until
 * that code has arrived.
 */
import { lazy, Suspense } from 'react';
import { importLater } from '@/services/importLater';
import type { MapProps } from './types';

const LaterMap = lazy(async () => ({
  default: (await importLater(() => import('./LeafletMap'))).LeafletMap,
}));

export function Map(props: MapProps) {
  return (
    <Suspense fallback={props.placeholder}>
      <LaterMap {...props} />
    </Suspense>
  );
}
