import type { FeatureFlags } from '@/state/flags/featureFlags';

/** Of the delivery address, as texts. */
export interface Coordinates {
  lat: string;
  lng: string;
}

/** Who asks for settings, from where. */
export type DeliveryContext = [
  appVersion?: string,
  operatingSystem?: string,
  city?: string,
  country?: string,
  hubId?: string,
  coordinates?: Coordinates,
];

export type Attributes = Record<string, string | number | undefined>;

/** One source of settings; it leaves out what it has no use for. */
export interface ConfigRepository {
  load(userId: string | undefined, attributes: Attributes): Promise<FeatureFlags>;
  /** Asks its server again. */
  refreshFeatures(): Promise<void>;
  getFeatures(): FeatureFlags;
  setUser?(userId: string): Promise<void>;
  clearUser?(): Promise<void>;
  setAttributes?(...context: DeliveryContext): Promise<void>;
  updateAttributes?(attributes: Attributes): Promise<void>;
}
