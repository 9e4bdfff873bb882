import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { createSchema, createYoga } from 'graphql-yoga';
import { accountResolvers } from '../resolvers/account.ts';
import { addressResolvers } from '../resolvers/addresses.ts';
import { bundleResolvers } from '../resolvers/bundles.ts';
import { cartResolvers } from '../resolvers/cart.ts';
import { catalogueResolvers } from '../resolvers/catalogue.ts';
import { chatResolvers } from '../resolvers/chat.ts';
import type { ServerContext } from '../resolvers/context.ts';
import { feedbackResolvers } from '../resolvers/feedback.ts';
import { hubResolvers } from '../resolvers/hubs.ts';
import { orderChangeResolvers } from '../resolvers/orderChanges.ts';
import { orderResolvers } from '../resolvers/orders.ts';
import { paymentResolvers } from '../resolvers/payments.ts';
import { peopleResolvers } from '../resolvers/people.ts';
import { rankingResolvers } from '../resolvers/rankings.ts';
import { scheduleResolvers } from '../resolvers/schedules.ts';
import { searchResolvers } from '../resolvers/search.ts';
import { signUpResolvers } from '../resolvers/signUp.ts';
import { staticContentResolvers } from '../resolvers/staticContents.ts';
import { surveyResolvers } from '../resolvers/surveys.ts';
import type { World } from '../world/world.ts';

/** Resolvers by type and field. Arguments have passed the schema's validation. */
export type Resolvers = Record<
  string,
  // oxlint-disable-next-line typescript/no-explicit-any -- each field declares its own arguments
  Record<string, (parent: any, args: any, context: ServerContext) => unknown>
>;

const resolvers: Resolvers[] = [
  hubResolvers,
  catalogueResolvers,
  searchResolvers,
  staticContentResolvers,
  rankingResolvers,
  bundleResolvers,
  scheduleResolvers,
  peopleResolvers,
  accountResolvers,
  surveyResolvers,
  addressResolvers,
  signUpResolvers,
  chatResolvers,
  cartResolvers,
  orderResolvers,
  orderChangeResolvers,
  feedbackResolvers,
  paymentResolvers,
];

const schemaFolder = join(import.meta.dirname, '../schema');

export function readTypeDefs(): string[] {
  return readdirSync(schemaFolder)
    .filter((name) => name.endsWith('.graphql'))
    .map((name) => readFileSync(join(schemaFolder, name), 'utf8'));
}

/** One schema serves both endpoints; the app picks the endpoint by operation name. */
export function createGraphqlHandler(world: World) {
  return createYoga<object, ServerContext>({
    schema: createSchema<ServerContext>({ typeDefs: readTypeDefs(), resolvers }),
    context: ({ request }) => ({ world, request }),
    graphqlEndpoint: '*',
    maskedErrors: false,
    logging: 'error',
    landingPage: false,
    graphiql: false,
    cors: false,
  });
}
