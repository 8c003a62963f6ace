import { STREET_SPAN, type MapPoint, type MapProps } from './types';

/** A part of the world, by its middle and its size in degrees. */
export interface Frame extends MapPoint {
  latitudeDelta: number;
  longitudeDelta: number;
}

const FRANCE: Frame = { latitude: 46.6, longitude: 2.4, latitudeDelta: 10, longitudeDelta: 13 };

/** So that one point alone, or several in one house, are shown with the streets around them. */
const SMALLEST_SPAN = 0.01;

/** An address that nobody could place has no numbers, or 0 for both. */
const isPlaced = ({ latitude, longitude }: MapPoint) =>
  Number.isFinite(latitude) && Number.isFinite(longitude) && (latitude !== 0 || longitude !== 0);

export const frameAround = (
  { latitude, longitude }: MapPoint,
  span: number = STREET_SPAN,
): Frame | undefined =>
  isPlaced({ latitude, longitude })
    ? { latitude, longitude, latitudeDelta: span, longitudeDelta: span }
    : undefined;

export function frameOf(points: MapPoint[]): Frame | undefined {
  const placed = points.filter(isPlaced);
  if (!placed.length) return undefined;
  const latitudes = placed.map(({ latitude }) => latitude);
  const longitudes = placed.map(({ longitude }) => longitude);
  const [south, north] = [Math.min(...latitudes), Math.max(...latitudes)];
  const [west, east] = [Math.min(...longitudes), Math.max(...longitudes)];
  return {
    latitude: (south + north) / 2,
    longitude: (west + east) / 2,
    latitudeDelta: Math.max(north - south, SMALLEST_SPAN),
    longitudeDelta: Math.max(east - west, SMALLEST_SPAN),
  };
}

export const cornersOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: Frame) => ({
  southWest: { latitude: latitude - latitudeDelta / 2, longitude: longitude - longitudeDelta / 2 },
  northEast: { latitude: latitude + latitudeDelta / 2, longitude: longitude + longitudeDelta / 2 },
});

/** The first view of a map; its markers get some room, since their pins stand above their points. */
export function startFrame({ start, markers }: Pick<MapProps, 'start' | 'markers'>): Frame {
  const chosen = start && frameAround(start, start.span);
  const all = frameOf(markers);
  return (
    chosen ??
    (all
      ? { ...all, latitudeDelta: all.latitudeDelta * 1.5, longitudeDelta: all.longitudeDelta * 1.5 }
      : FRANCE)
  );
}

/** Phones refuse a margin that leaves nothing of the map. */
export const possibleMargin = (margin: number, width: number, height: number): number =>
  Math.min(margin, Math.min(width, height) / 3);
