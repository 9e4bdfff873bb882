import { Mixpanel } from 'mixpanel-react-native';
import { buildSettings } from '../buildSettings';

type Properties = Record<string, unknown>;

const TRACK_AUTOMATIC_EVENTS = true;

// The SDK throws on an empty token, so a build without one has no client and sends nothing.
const client = buildSettings.MIXPANEL_TOKEN
  ? new Mixpanel(buildSettings.MIXPANEL_TOKEN, TRACK_AUTOMATIC_EVENTS)
  : undefined;

export const mixpanel = {
  init: async (): Promise<void> => client?.init(),
  flush: (): void => client?.flush(),
  track: (name: string, properties: Properties): void => client?.track(name, properties),
  registerSuperProperties(properties: Properties): void {
    client?.registerSuperProperties(properties);
    // The native side skips undefined values, and would keep the old value of such a key.
    for (const [name, value] of Object.entries(properties)) {
      if (value === undefined) client?.unregisterSuperProperty(name);
    }
  },
  unregisterSuperProperty: (name: string): void => client?.unregisterSuperProperty(name),
  setProfileProperty: (name: string, value: unknown): void => client?.getPeople().set(name, value),
  identify: async (id: string): Promise<void> => client?.identify(id),
  getDistinctId: async (): Promise<string> => client?.getDistinctId() ?? '',
  alias: (alias: string, distinctId: string): void => client?.alias(alias, distinctId),
};
