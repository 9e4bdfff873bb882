import { ApolloClient } from '@apollo/client';
import { LocalState } from '@apollo/client/local-state';
import { APP_VERSION } from '@/platform/constants';
import { OS_NAME } from '@/platform/device/device';
import { LOG } from '@/state/log/logger';
import { AppConfigDocument } from '../operations.generated';
import { wemuCache } from './cache';
import { dropStoredCache, persistCacheInBackground, restoreCache } from './cachePersistence';
import { createLinkChain } from './linkChain';
import { endRequestsInFlight } from './signOutLink';

/** Undefined until `createGraphqlClient` has resolved. */
export let graphqlClient: ApolloClient | undefined;
let creation: Promise<ApolloClient> | undefined;

export function createGraphqlClient(): Promise<ApolloClient> {
  creation ??= create();
  return creation;
}

async function create(): Promise<ApolloClient> {
  LOG.debug('Intializing GraphQL Client...');
  const cache = wemuCache();
  await restoreCache(cache);
  LOG.info(`Cache GC ${cache.gc().join(',')}`);
  persistCacheInBackground(cache);
  graphqlClient = new ApolloClient({
    cache,
    link: createLinkChain(),
    // Replaced by `createSharingLink`.
    queryDeduplication: false,
    // Resolves `@client` fields; it has no resolvers, so they come from the cache.
    localState: new LocalState(),
    defaultOptions: { query: { fetchPolicy: 'no-cache' }, mutate: { fetchPolicy: 'no-cache' } },
    clientAwareness: { name: OS_NAME, version: APP_VERSION },
    enhancedClientAwareness: { transport: false },
  });
  return graphqlClient;
}

/** Ends what the last customer has in flight, and forgets every response to them. */
export function forgetCustomerData(): void {
  endRequestsInFlight();
  forgetResponses();
}

/**
 * Empties the cache and its stored copy. Not by `clearStore`, which fails every query in flight and
 * stops mounted ones from polling.
 */
export function forgetResponses(): void {
  void graphqlClient?.cache.reset();
  initGraphqlClientCache();
  void dropStoredCache();
}

/** Seeds `AppConfig` in the cache, replacing one restored from an older app version. */
export function initGraphqlClientCache(): void {
  const app = {
    __typename: 'App',
    id: '_',
    version: APP_VERSION,
    catalogQueryMs: 1_200_000,
    editorialQueryMs: 300_000,
  };
  try {
    if (!graphqlClient) throw new Error('The client does not exist yet');
    graphqlClient.writeQuery({ query: AppConfigDocument, data: { app } });
  } catch (error) {
    LOG.warn(
      `-- [App Session Init] update graphql client cache failure:${(error as Error).message}`,
    );
  }
}
