export interface Position {
  /** In decimal degrees and metres. */
  coords: {
    latitude: number;
    longitude: number;
    accuracy: number | null;
    altitude: number | null;
    altitudeAccuracy: number | null;
    heading: number | null;
    speed: number | null;
  };
  /** In milliseconds since 1970. */
  timestamp: number;
}

/** Why no position came; the numbers are those of browsers. */
export interface PositionError {
  code: number;
  message: string;
}

export const PERMISSION_DENIED = 1;
export const POSITION_UNAVAILABLE = 2;
export const TIMEOUT = 3;

export interface PositionQuery {
  enableHighAccuracy: boolean;
  /** Milliseconds to wait for a position. */
  timeout: number;
  /** The greatest age of a known position that may be taken, in milliseconds. */
  maximumAge: number;
}

export interface DeviceLocation {
  /** Rejects with a `PositionError`. */
  getCurrentPosition(query: PositionQuery): Promise<Position>;
  /** Android asks before the first use, with this explanation after a refusal. Gives the system's answer. */
  requestPermission(rationale: { title: string; message: string }): Promise<string>;
}
