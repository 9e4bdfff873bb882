export interface Coordinates {
  latitude: number;
  longitude: number;
  /** The radius in metres that the phone is in, where a fix tells it. */
  accuracy?: number | null;
}

/** "denied" may still be asked for; "blocked" can be changed in the system's settings only. */
export type LocationPermission = 'granted' | 'denied' | 'blocked';

export interface PositionOptions {
  enableHighAccuracy: boolean;
  timeoutMs: number;
  /** A cached position of at most this age is returned at once. */
  maximumAgeMs: number;
}
