import type { ApolloClient } from '@apollo/client';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { buildSettings } from '@/platform/buildSettings';
import { APP_VERSION } from '@/platform/constants';
import { OS_NAME, OS_VERSION } from '@/platform/device/device';
import { type ToggleClient, createToggleClient } from '@/platform/services/toggleClient';
import { dispatch } from '@/state/access';
import type { FeatureConfig, FeatureFlags } from '@/state/flags/featureFlags';
import { LOG } from '@/state/log/logger';
import { setFeatureFlags, updateFeatureFlags } from '@/state/session/sessionSlice';
import type {
  AddressCoordinates,
  Attributes,
  ConfigRepository,
  DeliveryContext,
} from './configRepository';
import { HubConfigRepository } from './HubConfigRepository';
import { UnleashConfigRepository } from './UnleashConfigRepository';

const REFRESH_AFTER_MS = 720_000;

export function createUnleashClient(): ToggleClient {
  return createToggleClient({
    url: buildSettings.TOGGLE_PROXY_URL,
    clientKey: buildSettings.UNLEASH_CLIENT_API_KEY,
    refreshInterval: 15,
    appName: 'tovu',
  });
}

/** Merges hub settings and remote toggles into `session.featureFlags`. */
export class ConfigurationService {
  private readonly coreAttributes = { appVersion: APP_VERSION, os: OS_NAME, osVersion: OS_VERSION };
  private client?: ApolloClient;
  /** In merge order: later repositories override earlier ones. */
  private repositories: ConfigRepository[] = [];
  private hubRepository?: HubConfigRepository;
  /** A delivery context reported before `setup`, when there were no repositories to take it. */
  private earlyContext?: DeliveryContext;
  private attributes: Attributes = {};
  private featureConfigs: FeatureFlags = {};
  private isLoaded = false;
  /** The time of the last merge of any kind. */
  private lastUpdated?: number;

  setClient(client: ApolloClient | undefined): void {
    if (this.client) LOG.warn('Configuration service is already initialized');
    else this.client = client;
  }

  async setup(
    userId: string | undefined,
    _hubId: string | undefined,
    coordinates?: AddressCoordinates,
    attributes?: Attributes,
  ): Promise<void> {
    this.attributes = { ...this.coreAttributes, ...this.attributes, ...attributes };
    this.repositories = [new UnleashConfigRepository(createUnleashClient())];
    if (this.client) {
      this.hubRepository = new HubConfigRepository(this.client, coordinates);
      this.repositories.unshift(this.hubRepository);
    } else {
      LOG.error("client shouldn't be nil in Configuration Service");
    }
    const loading = this.forEachRepository((repository) =>
      repository.load(userId, this.attributes),
    );
    if (this.earlyContext) ignoreFailure(this.setAttributes(...this.earlyContext));
    this.earlyContext = undefined;
    await loading;
    this.overlayFeatures();
    this.isLoaded = true;
    this.lastUpdated = Date.now();
    dispatch(setFeatureFlags({ ...this.featureConfigs }));
  }

  async setUser(userId: string): Promise<void> {
    await this.forEachRepository((repository) => repository.setUser?.(userId));
    this.merge();
  }

  async clearUser(): Promise<void> {
    await this.forEachRepository((repository) => repository.clearUser?.());
    this.merge();
  }

  async setAttributes(...context: DeliveryContext): Promise<void> {
    const [appVersion = '', operatingSystem = '', userCity = '', userCountry = ''] = context;
    const userDeliveryHub = context[4] ?? '';
    const given = { appVersion, operatingSystem, userCity, userCountry, userDeliveryHub };
    Object.assign(this.attributes, given);
    if (!this.repositories.length) this.earlyContext = context;
    await this.forEachRepository((repository) => repository.setAttributes?.(...context));
    this.merge();
  }

  async updateAttributes(attributes: Attributes): Promise<void> {
    Object.assign(this.attributes, attributes);
    await this.forEachRepository((repository) => repository.updateAttributes?.(this.attributes));
    this.merge();
  }

  getAttributes(): Attributes {
    return this.attributes;
  }

  /** Refetches all settings, unless the last merge was within `REFRESH_AFTER_MS`. */
  async refresh(): Promise<void> {
    if (!this.lastUpdated || Date.now() - this.lastUpdated <= REFRESH_AFTER_MS) {
      LOG.info('Warm Start - ConfigurationService: refresh skipped');
      return;
    }
    await this.refetch();
    LOG.info('Warm Start - ConfigurationService: refresh completed');
  }

  async refetch(): Promise<void> {
    await this.forEachRepository((repository) => repository.refreshFeatures());
    this.merge();
  }

  hasHubRequestFailed(): boolean {
    return this.hubRepository?.hasFailed ?? false;
  }

  /** True while the merged hub settings are only the defaults, or those of an earlier address. */
  lacksHubSettings(): boolean {
    return this.hubRepository?.hasHubSettings === false;
  }

  isEnabled(key: string): boolean {
    return this.featureConfigs[key]?.isEnabled ?? false;
  }

  getFeatureConfig(key: string): FeatureConfig | undefined {
    return this.featureConfigs[key];
  }

  private async forEachRepository(call: (repository: ConfigRepository) => unknown): Promise<void> {
    await Promise.all(this.repositories.map(call));
  }

  private overlayFeatures(): void {
    const features = this.repositories.map((repository) => repository.getFeatures());
    this.featureConfigs = Object.assign({}, this.featureConfigs, ...features);
  }

  private merge(): void {
    this.overlayFeatures();
    if (!this.isLoaded) return;
    this.lastUpdated = Date.now();
    dispatch(updateFeatureFlags({ ...this.featureConfigs }));
  }
}

export const CONFIG = new ConfigurationService();
