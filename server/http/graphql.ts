/*
 * Builds the GraphQL endpoint of the server: the type definitions and the resolver groups become
 * one schema, and every operation runs against the world passed in. A request is parsed under a
 * token limit, then executed with the world and the request as its context, and errors from
 * execution are printed on the way out.
 */
import { type Plugin, createSchema, createYoga } from 'graphql-yoga';
import type { ServerContext } from '../resolvers/context.ts';
import { accountResolvers } from '../resolvers/customers/account.ts';
import { addressResolvers } from '../resolvers/customers/addresses.ts';
import { chatResolvers } from '../resolvers/customers/chat.ts';
import { peopleResolvers } from '../resolvers/customers/people.ts';
import { signUpResolvers } from '../resolvers/customers/signUp.ts';
import { surveyResolvers } from '../resolvers/customers/surveys.ts';
import { cartResolvers } from '../resolvers/orders/cart.ts';
import { feedbackResolvers } from '../resolvers/orders/feedback.ts';
import { orderChangeResolvers } from '../resolvers/orders/orderChanges.ts';
import { orderResolvers } from '../resolvers/orders/orders.ts';
import { paymentResolvers } from '../resolvers/orders/payments.ts';
import { bundleResolvers } from '../resolvers/shop/bundles.ts';
import { catalogueResolvers } from '../resolvers/shop/catalogue.ts';
import { hubResolvers } from '../resolvers/shop/hubs.ts';
import { rankingResolvers } from '../resolvers/shop/rankings.ts';
import { scheduleResolvers } from '../resolvers/shop/schedules.ts';
import { searchResolvers } from '../resolvers/shop/search.ts';
import { staticContentResolvers } from '../resolvers/shop/staticContents.ts';
import { readTypeDefs } from '../schema/readTypeDefs.ts';
import type { Resolvers } from '../schema/types.generated.ts';
import type { World } from '../world/world.ts';

/**
 * Merged into one resolver map by `createSchema`, so a new group takes effect once it is listed
 * here.
 */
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

/** More than twice the longest operation of the app. It also bounds aliases and nesting. */
const MAX_TOKENS = 1000;

/**
 * Wraps the current parser instead of replacing it, so its other options are kept. The count is
 * checked during parsing, so an oversized query fails before validation or any resolver.
 */
const limitTokens: Plugin = {
  onParse: ({ parseFn, setParseFn }) =>
    setParseFn((source, options) => parseFn(source, { ...options, maxTokens: MAX_TOKENS })),
};

/** A screen only says that something went wrong. `npm start` and any test that fails print why. */
const printRefusals: Plugin = {
  // Runs only for operations that reach execution; a query that fails in parsing or validation is
  // not printed here.
  onExecute: ({ args }) => ({
    onExecuteDone: ({ result }) => {
      // A streamed result has no `errors` property, so it counts as having none.
      const { errors = [] } = 'errors' in result ? result : {};
      for (const { message } of errors) {
        console.info(`${args.operationName ?? 'An operation'} was refused: ${message}`);
      }
    },
  }),
};

/** One schema serves both endpoints; the app picks the endpoint by operation name. */
export function createGraphqlHandler(world: World) {
  // The `*` endpoint leaves the choice of paths to the router in `createApp`. With masking off,
  // clients receive the resolvers' own error messages.
  return createYoga<object, ServerContext>({
    schema: createSchema<ServerContext>({ typeDefs: readTypeDefs(), resolvers }),
    context: ({ request }) => ({ world, request }),
    graphqlEndpoint: '*',
    maskedErrors: false,
    logging: 'error',
    landingPage: false,
    graphiql: false,
    cors: false,
    plugins: [limitTokens, printRefusals],
  });
}
