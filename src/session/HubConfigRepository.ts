import type { ApolloClient } from '@apollo/client';
import {
  HubConfigurationFromHubConfigDocument,
  type HubConfigurationFromHubConfigQuery,
} from '@/api/operations.generated';
import { isEqual } from '@/lib/keepUnchanged';
import { omitTypenameDeep } from '@/lib/omitTypenameDeep';
import { defaultFeatureFlags } from '@/state/flags/defaultFeatureFlags';
import type { FeatureConfig, FeatureFlags } from '@/state/flags/featureFlags';
import { LOG } from '@/state/log/logger';
import { redactedMessage } from '@/state/log/redact';
import type { AddressCoordinates, ConfigRepository, DeliveryContext } from './configRepository';

/** The settings of the hub that serves the delivery address, merged over the defaults. */
export class HubConfigRepository implements ConfigRepository {
  private readonly client: ApolloClient;
  private deliveryAddressCoordinates?: AddressCoordinates;
  private features: FeatureFlags = {};
  /** False until a hub has sent its settings for the current coordinates. */
  hasHubSettings = false;
  /** Whether the latest request for the current coordinates failed, or left them without settings. */
  hasFailed = false;

  constructor(client: ApolloClient, coordinates?: AddressCoordinates) {
    this.client = client;
    this.deliveryAddressCoordinates = coordinates;
  }

  defaultConfig(): FeatureFlags {
    return defaultFeatureFlags;
  }

  /** Never rejects: when the request fails, the defaults apply. */
  async load(): Promise<FeatureFlags> {
    this.features = this.defaultConfig();
    try {
      await this.fetchAndMerge();
      LOG.info(`Hub config loaded with features: ${JSON.stringify(this.features)}`);
    } catch (error) {
      const reason = redactedMessage(String(error), this.deliveryAddressCoordinates);
      LOG.info(
        `Hub config loading failed with error: "${reason}", using default config with features: ${JSON.stringify(this.features)}`,
      );
    }
    return this.features;
  }

  /** Null fields keep their previous value. Rejects when the request fails. */
  async refreshFeatures(): Promise<void> {
    if (!(await this.fetchAndMerge())) {
      LOG.warn('Hub Config refreshFeatures failed to fetch new hub config, skipping refresh');
    }
    LOG.info(`Hub config refreshed with features: ${JSON.stringify(this.features)}`);
  }

  async setAttributes(...[, , , , , coordinates]: DeliveryContext): Promise<void> {
    if (!coordinates) return;
    if (!isEqual(coordinates, this.deliveryAddressCoordinates)) {
      this.deliveryAddressCoordinates = coordinates;
      this.hasHubSettings = false;
    }
    await this.refreshFeatures();
  }

  isEnabled(key: string): boolean {
    return this.features[key]?.isEnabled ?? false;
  }

  getFeatureConfig(key: string): FeatureConfig | undefined {
    return this.features[key];
  }

  getFeatures(): FeatureFlags {
    return this.features;
  }

  async fetchHubConfig(): Promise<HubConfigurationFromHubConfigQuery | undefined> {
    const { lat, lng } = this.deliveryAddressCoordinates ?? {};
    if (!lat || !lng) {
      LOG.info('No hub config with defaults due to cold start without async stored coordinates');
      return undefined;
    }
    const { data } = await this.client.query({
      query: HubConfigurationFromHubConfigDocument,
      variables: { lat, lng },
      fetchPolicy: 'no-cache',
    });
    return omitTypenameDeep(data);
  }

  extractFeaturesFromConfig(data: HubConfigurationFromHubConfigQuery): FeatureFlags {
    const hub = data.hubByCoordinates;
    if (!hub?.hubConfiguration && !hub?.socialConfiguration) return {};
    const { __typename, ...fields }: Record<string, unknown> = {
      ...hub.hubConfiguration,
      ...hub.socialConfiguration,
      ...hub.paymentConfiguration,
      ...hub.refundWalletConfiguration,
    };
    const features: FeatureFlags = {};
    for (const [name, value] of Object.entries(fields)) {
      if (typeof value === 'boolean') {
        features[name] = { isEnabled: value };
      } else if (typeof value === 'string' || typeof value === 'number') {
        features[name] = { isEnabled: Boolean(value), metadata: { [name]: value } };
      } else if (value == null) {
        LOG.warn(
          `received flag '${name}' value as null/undefined, will use default config: '${this.defaultConfig()[name]?.isEnabled}'`,
        );
      }
    }
    return features;
  }

  /** Resolves to false when there are no coordinates, or they changed during the request. */
  private async fetchAndMerge(): Promise<boolean> {
    const coordinates = this.deliveryAddressCoordinates;
    const isCurrent = () => coordinates === this.deliveryAddressCoordinates;
    const data = await this.fetchHubConfig().catch((error: unknown) => {
      if (isCurrent()) this.hasFailed = true;
      throw error;
    });
    if (!isCurrent()) return false;
    this.hasFailed = false;
    if (!data) return false;
    const received = this.extractFeaturesFromConfig(data);
    this.features = { ...this.features, ...received };
    this.hasHubSettings ||= Object.keys(received).length > 0;
    // A server can err once, and an area that no hub serves may be served again soon.
    this.hasFailed = !this.hasHubSettings;
    return true;
  }
}
