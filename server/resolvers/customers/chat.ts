import { randomUUID } from 'node:crypto';
import type { Resolvers } from '../../schema/types.generated.ts';
import { signedInPerson } from '../../world/people.ts';

export const chatResolvers: Resolvers = {
  Query: {
    getKustomerToken: (_parent, _args, context) => ({
      token: `${signedInPerson(context).id}.${randomUUID()}`,
    }),
  },
};
