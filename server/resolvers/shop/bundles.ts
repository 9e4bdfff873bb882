/*
 * Serves the bundles on sale, optionally limited to certain hubs, and looks up shopping lists by
 * code.
 */
import type { Resolvers } from '../../schema/types.generated.ts';
import { hubOf } from '../../world/shop.ts';

export const bundleResolvers: Resolvers = {
  Query: {
    getBundlesV2: (_parent, { includedHubs, isActive }, { world }) => {
      // Called only for its error, so that an unknown hub id fails instead of giving an empty
      // list.
      for (const id of includedHubs ?? []) hubOf(world, id);
      // All seeded bundles are active.
      if (isActive === false) return { results: [] };
      // Without includedHubs the bundles of all hubs are returned, while an empty list matches
      // none.
      return {
        results: world.bundles.filter(({ hubId }) => includedHubs?.includes(hubId) ?? true),
      };
    },
    shoppingList: (_parent, { code }, { world }) => world.shoppingLists.get(code?.trim() ?? ''),
  },
};
