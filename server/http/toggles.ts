import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

export interface Toggle {
  enabled: boolean;
  /** What the variant carries, handed over as JSON. */
  payload?: unknown;
}

/** By the name under which the toggle proxy knows them. */
export type Toggles = Map<string, Toggle>;

/** Answers as a toggle proxy does: with the enabled toggles only, whoever asks. */
export function createToggleHandler(world: World): Handler {
  return () => {
    const toggles = [...world.toggles].filter(([, { enabled }]) => enabled);
    return Response.json({
      toggles: toggles.map(([name, { payload }]) => ({
        name,
        enabled: true,
        impressionData: false,
        variant:
          payload === undefined
            ? { name: 'disabled', enabled: false }
            : {
                name: 'settings',
                enabled: true,
                payload: { type: 'json', value: JSON.stringify(payload) },
              },
      })),
    });
  };
}
