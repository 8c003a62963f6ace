import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface MapPoint {
  latitude: number;
  longitude: number;
}

export interface MapMarker extends MapPoint {
  id: string;
  /** The picture: what stands there, and whether it is the chosen one. */
  kind: 'practitioner' | 'pharmacy';
  isSelected?: boolean;
  /** What a screen reader says. */
  label: string;
  /** Shown beside a pressed marker; a marker without it shows none. */
  callout?: { title: string; description?: string };
}

/** How much of the world is to be seen around a point, in degrees. */
export const STREET_SPAN = 0.05;

export interface MapHandle {
  /** Shows all these points, with a margin around them in points of the screen. */
  fit(points: MapPoint[], options?: { margin?: number; isAnimated?: boolean }): void;
  /** Moves to a point; `span` is the shown part of the world in degrees (STREET_SPAN when absent). */
  moveTo(point: MapPoint, span?: number): void;
}

export interface MapProps {
  ref?: Ref<MapHandle>;
  markers: MapMarker[];
  /** Where the map starts, unless it is fitted to its markers. */
  start?: MapPoint & { span?: number };
  onMarkerPress?: (id: string) => void;
  onPress?: () => void;
  /** Called once the map has its size and can be fitted or moved. */
  onReady?: () => void;
  /** A still picture of a place: it neither moves nor zooms. */
  isStill?: boolean;
  /** Keeps the map's legal notice clear of what lies over its lower right corner (not on Android). */
  legalNoticeInset?: { right: number; bottom: number };
  /** Shown while the map's own code is on its way. */
  placeholder?: ReactNode;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}
