import { withTimeout } from '@/lib/withTimeout';
import type { ToggleClient } from '@/platform/services/toggleClient';
import {
  type FeatureConfig,
  type FeatureFlags,
  UnleashFeatureFlag,
} from '@/state/flags/featureFlags';
import { LOG } from '@/state/log/logger';
import type { Attributes, ConfigRepository, DeliveryContext } from './configRepository';

type ToggleKey = keyof typeof UnleashFeatureFlag;

/** "tovu-app." followed by the key in kebab case. */
const toggleName = (key: string): string =>
  `tovu-app.${key.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)}`;

/** Each toggle's name on the proxy. */
export const UnleashFeatureFlagKeys = Object.fromEntries(
  Object.keys(UnleashFeatureFlag).map((key) => [key, toggleName(key)]),
) as Record<ToggleKey, string>;

const stringifyValues = (attributes: Attributes): Record<string, string> =>
  Object.fromEntries(Object.entries(attributes).map(([name, value]) => [name, String(value)]));

/** Settings from remote toggles, evaluated by the proxy for this user and device. */
export class UnleashConfigRepository implements ConfigRepository {
  private readonly client: ToggleClient;
  private readonly invalidPayloads = new Set<string>();
  private hasDeliveryContext = false;

  constructor(client: ToggleClient) {
    this.client = client;
  }

  async load(userId?: string, attributes?: Attributes): Promise<FeatureFlags> {
    if (userId !== undefined) await this.setUser(userId);
    // `setUser` waits for storage; a delivery context reported meanwhile is newer than `attributes`.
    if (attributes && !this.hasDeliveryContext) await this.updateAttributes(attributes);
    await this.restartUnleashClient();
    return this.getFeatures();
  }

  async restartUnleashClient(): Promise<void> {
    try {
      this.client.stop();
      await withTimeout(this.client.start());
    } catch (error) {
      LOG.error('Unleash error', { error: String(error) });
    }
  }

  refreshFeatures(): Promise<void> {
    return this.restartUnleashClient();
  }

  async setUser(userId: string): Promise<void> {
    // `setContextField` refetches the toggles even when the value is unchanged.
    if (this.client.getContext().userId === userId) return;
    await withTimeout(this.client.setContextField('userId', userId));
  }

  clearUser(): Promise<void> {
    return this.setUser('null');
  }

  setAttributes(...[appVersion, os, city, country, hubId, coordinates]: DeliveryContext) {
    this.hasDeliveryContext = true;
    return this.setProperties({
      appVersion: appVersion ?? '',
      'tovu-app.operating-system': os ?? '',
      'tovu-app.user-city': city ?? '',
      'tovu-app.user-country': country ?? '',
      'tovu-app.delivery-hub-id': hubId ?? '',
      'tovu-app.delivery-address-coordinates-lat': coordinates?.lat ?? '',
      'tovu-app.delivery-address-coordinates-lng': coordinates?.lng ?? '',
    });
  }

  updateAttributes(attributes: Attributes): Promise<void> {
    return this.setProperties(stringifyValues(attributes));
  }

  isEnabled(key: ToggleKey): boolean {
    return this.client.isEnabled(this.getUnleashFeatureFlagKey(key));
  }

  getFeatureConfig(key: ToggleKey): FeatureConfig {
    return this.getFeatureConfigByUnleashFeatureFlagKey(this.getUnleashFeatureFlagKey(key));
  }

  getFeatures(): FeatureFlags {
    const features = Object.entries(UnleashFeatureFlagKeys).map(([key, name]) => [
      key,
      this.getFeatureConfigByUnleashFeatureFlagKey(name),
    ]);
    return Object.fromEntries(features);
  }

  getUnleashFeatureFlagKey(key: ToggleKey): string {
    return UnleashFeatureFlagKeys[key];
  }

  getFeatureConfigByUnleashFeatureFlagKey(name: string): FeatureConfig {
    const { payload } = this.client.getVariant(name);
    return {
      isEnabled: this.client.isEnabled(name),
      metadata: payload && this.readPayload(name, payload),
    };
  }

  /** `updateContext` replaces the whole context, so `userId` is passed again. */
  private setProperties(properties: Record<string, string>): Promise<void> {
    const { userId } = this.client.getContext();
    return withTimeout(this.client.updateContext({ userId, properties }));
  }

  private readPayload(name: string, payload: { type: string; value: string }) {
    if (payload.type !== 'json') return { value: payload.value };
    try {
      return JSON.parse(payload.value) as Record<string, unknown>;
    } catch (error) {
      if (!this.invalidPayloads.has(name)) LOG.warn(`The payload of ${name} is no JSON`, error);
      this.invalidPayloads.add(name);
      return undefined;
    }
  }
}
