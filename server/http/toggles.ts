import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

export interface Toggle {
  enabled: boolean;
  /** The variant's payload; it is sent as a JSON string. */
  payload?: unknown;
}

/** By toggle name. */
export type Toggles = Map<string, Toggle>;

/** Responds like a toggle proxy: only the enabled toggles, the same for every client. */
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
