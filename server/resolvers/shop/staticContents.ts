import type { Resolvers } from '../../schema/types.generated.ts';
import { staticContents } from '../../seeds/staticContents.ts';
import { countryOf } from '../context.ts';

export const staticContentResolvers: Resolvers = {
  Query: {
    staticContents: (_parent, { where }, context) =>
      [...staticContents]
        .filter(([code]) => where?.code == null || code === where.code)
        .map(([, texts]) => ({ content: { html: texts[countryOf(context)] } })),
  },
};
