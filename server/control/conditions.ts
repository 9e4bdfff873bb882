import type { Hub } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { type Commands, flag, oneOf } from './input.ts';

const causes = ['none', 'rain', 'traffic', 'demand'] as const;

/** Why deliveries take longer. A hub reports one cause at a time. */
const slowdowns = {
  none: { type: 'DEFAULT', extraMinutes: 0, BR: '', MX: '' },
  rain: {
    type: 'SEVERE_WEATHER',
    extraMinutes: 20,
    BR: 'Chove forte: as entregas estão demorando mais',
    MX: 'Llueve fuerte: las entregas están tardando más',
  },
  traffic: {
    type: 'ACCIDENT_HEAVY_TRAFFIC',
    extraMinutes: 15,
    BR: 'Trânsito intenso: as entregas estão demorando mais',
    MX: 'Hay mucho tráfico: las entregas están tardando más',
  },
  demand: {
    type: 'SURGE_IN_DEMAND',
    extraMinutes: 10,
    BR: 'Muitos pedidos agora: as entregas estão demorando mais',
    MX: 'Hay muchos pedidos: las entregas están tardando más',
  },
} as const;

const causeOf = (eta?: Hub['eta']) =>
  causes.find((cause) => slowdowns[cause].type === eta?.type) ?? 'none';

export const conditionCommands: Commands = {
  'set-slowdown': (world, { cause }) => {
    const slowdown = slowdowns[oneOf(cause, causes)];
    for (const { eta, country } of world.hubs.values()) {
      eta.mins += slowdown.extraMinutes - slowdowns[causeOf(eta)].extraMinutes;
      eta.type = slowdown.type;
      eta.comment = slowdown[country];
    }
  },
  'set-payments': (world, { isAccepted }) => {
    world.acceptsPayments = flag(isAccepted);
  },
};

export function describeConditions(world: World) {
  const [hub] = world.hubs.values();
  return { slowdown: causeOf(hub?.eta), acceptsPayments: world.acceptsPayments };
}
