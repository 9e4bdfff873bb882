import type { FeatureFlags } from '@/state/flags/featureFlags';

/** The delivery address's coordinates, as strings. */
export interface AddressCoordinates {
  lat: string;
  lng: string;
}

/** The device and location that settings are evaluated for. */
export type DeliveryContext = [
  appVersion?: string,
  operatingSystem?: string,
  city?: string,
  country?: string,
  hubId?: string,
  coordinates?: AddressCoordinates,
];

export type Attributes = Record<string, string | number | undefined>;

/** One source of settings; it implements only the optional methods it needs. */
export interface ConfigRepository {
  load(userId: string | undefined, attributes: Attributes): Promise<FeatureFlags>;
  /** Refetches the settings from the server. */
  refreshFeatures(): Promise<void>;
  getFeatures(): FeatureFlags;
  setUser?(userId: string): Promise<void>;
  clearUser?(): Promise<void>;
  setAttributes?(...context: DeliveryContext): Promise<void>;
  updateAttributes?(attributes: Attributes): Promise<void>;
}
