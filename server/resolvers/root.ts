/*
 * Answers a liveness query and lets a client put the world back to its starting state.
 */
import type { Resolvers } from '../graphql.ts';
import { createWorld } from '../world.ts';

export const rootResolvers: Resolvers = {
  Query: { alive: () => true },
  Mutation: {
    resetWorld: (_parent, _args, { world }) => {
      // Copies the fresh fields onto the existing object, because other code holds a reference to
      // it and would not notice a replacement.
      Object.assign(world, createWorld());
      return true;
    },
  },
};
