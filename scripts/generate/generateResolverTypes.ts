import { codegen } from '@graphql-codegen/core';
import * as typescript from '@graphql-codegen/typescript';
import * as typescriptResolvers from '@graphql-codegen/typescript-resolvers';
import { buildASTSchema, parse } from 'graphql';
import { readTypeDefs } from '../../server/schema/readTypeDefs.ts';
import { scalars } from './generateOperations.ts';
import { writeIfChanged } from './writeIfChanged.ts';

const TYPES_FILE = 'server/schema/types.generated.ts';

/** The server's record behind a schema type, where the two differ and resolvers convert. */
const mappers = {
  Hub: '../world/shop.ts#Hub',
  Product: '../world/shop.ts#Product',
  OrderProductImages: '../world/shop.ts#Product',
  Campaign: '../world/schedules.ts#Campaign',
  CampaignFieldMedia: '../world/schedules.ts#MediaField',
  CampaignFieldProducts: '../world/schedules.ts#ProductsField',
  CampaignFieldTopSortProducts: '../world/schedules.ts#ProductsField',
  CampaignFieldDynamicProducts: '../world/schedules.ts#ProductsField',
  CampaignFieldRecProducts: '../world/schedules.ts#ProductsField',
  CampaignProductSearch: '../world/schedules.ts#ProductsField',
};

/** Generates the types of the server's schema and of its resolvers. */
export async function generateResolverTypes(): Promise<void> {
  const schema = parse(readTypeDefs().join('\n'), { noLocation: true });
  const types = await codegen({
    filename: TYPES_FILE,
    schema,
    schemaAst: buildASTSchema(schema),
    documents: [],
    config: {
      contextType: '../resolvers/context.ts#ServerContext',
      enumsAsTypes: true,
      mappers,
      mapperTypeSuffix: 'Record',
      maybeValue: 'T | null | undefined',
      resolverTypeWrapperSignature: 'T',
      scalars,
      useTypeImports: true,
    },
    plugins: [{ types: {} }, { resolvers: {} }],
    pluginMap: { types: typescript, resolvers: typescriptResolvers },
  });
  writeIfChanged(TYPES_FILE, types);
}
