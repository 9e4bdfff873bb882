import type { Hub } from '../world/shop.ts';
import type { World } from '../world/world.ts';
import { type Commands, type Input, InvalidInput, flag, oneOf, record, text } from './input.ts';

const deliveryModes = ['INSTANT', 'INSTANT_OR_SCHEDULED', 'SCHEDULED_ONLY'] as const;

const settingGroupsOf = (hub: Hub): Record<string, unknown>[] => [
  hub.hubConfiguration,
  hub.paymentConfiguration,
  hub.socialConfiguration,
  hub.refundWalletConfiguration,
];

/** All hubs, or the named one with its pair: the app expects both to have the same settings. */
function hubsNamed(world: World, hubId: unknown): Hub[] {
  const all = [...world.hubs.values()];
  if (hubId === undefined) return all;
  const hubs = all.filter(({ id, pairedHubId }) => [id, pairedHubId].includes(text(hubId)));
  if (!hubs.length) throw new InvalidInput(`There is no hub "${text(hubId)}"`);
  return hubs;
}

const typeOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Validates every setting before it changes any. */
function setSettings(hubs: Hub[], settings: Input): void {
  const changes = hubs.flatMap((hub) =>
    Object.entries(settings).map(([name, value]) => {
      const group = settingGroupsOf(hub).find((candidate) => Object.hasOwn(candidate, name));
      if (!group) throw new InvalidInput(`There is no hub setting "${name}"`);
      if (typeOf(value) !== typeOf(group[name])) {
        throw new InvalidInput(`"${name}" takes a ${typeOf(group[name])}`);
      }
      return { group, name, value };
    }),
  );
  for (const { group, name, value } of changes) group[name] = value;
}

export const hubCommands: Commands = {
  'set-doors': (world, { hubId, doors }) => {
    const choice = oneOf(doors, ['clock', 'open', 'closed']);
    for (const hub of hubsNamed(world, hubId)) hub.doors = choice;
  },
  /** Opens or closes one assortment for every address of its hubs. */
  'set-serving': (world, { assortment, isServing }) => {
    const wanted = oneOf(assortment, ['core', 'plus']);
    const hubs = [...world.hubs.values()].filter((hub) => hub.assortment === wanted);
    for (const hub of hubs) hub.isServing = flag(isServing);
  },
  'set-delivery-mode': (world, { hubId, mode, assortment = 'core' }) => {
    const isPlus = oneOf(assortment, ['core', 'plus']) === 'plus';
    const name = isPlus ? 'deliveryModePlus' : 'deliveryMode';
    setSettings(hubsNamed(world, hubId), { [name]: oneOf(mode, deliveryModes) });
  },
  'set-hub-settings': (world, { hubId, settings }) =>
    setSettings(hubsNamed(world, hubId), record(settings)),
};

export function describeHubs(world: World) {
  const all = [...world.hubs.values()];
  const hubs = all.filter(({ assortment }) => assortment === 'core');
  return {
    serving: all.filter(({ isServing }) => isServing).map(({ assortment }) => assortment),
    doors: hubs[0]?.doors,
    deliveryMode: hubs[0]?.hubConfiguration.deliveryMode,
    hubs: hubs.map((hub) => ({
      id: hub.id,
      city: hub.fullAddress.city,
      settings: Object.fromEntries(settingGroupsOf(hub).flatMap((group) => Object.entries(group))),
    })),
  };
}
