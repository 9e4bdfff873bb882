import type { World } from '../world/world.ts';
import { type Commands, InvalidInput, flag, text } from './input.ts';

export const appCommands: Commands = {
  'set-toggle': (world, { name, enabled, payload }) => {
    const toggle = world.toggles.get(text(name));
    if (!toggle) throw new InvalidInput(`There is no toggle "${text(name)}"`);
    toggle.enabled = flag(enabled);
    if (payload !== undefined) toggle.payload = payload;
  },
  'set-min-version': (world, { version }) => {
    const min = text(version);
    if (!/^\d+\.\d+\.\d+$/.test(min)) throw new InvalidInput('Write the version as 1.2.3');
    for (const versions of world.appVersions.values()) versions.min = min;
  },
};

export const describeApp = (world: World) => ({
  toggles: [...world.toggles].map(([name, { enabled }]) => ({ name, enabled })),
  minVersion: world.appVersions.get('android')?.min,
});
