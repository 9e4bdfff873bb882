import { AppState } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { APP_VERSION } from '@/platform/constants';
import { AppConfigDocument, TaxDetailsDocument } from '../operations.generated';

const KEY = 'graphqlCache';
const oldRecord = {
  __typename: 'App',
  id: '_',
  version: '0.1',
  catalogQueryMs: 1,
  editorialQueryMs: 1,
};
const stored = (records: object = {}) =>
  JSON.stringify({
    ROOT_QUERY: { __typename: 'Query', app: { __ref: 'App:_' } },
    'App:_': oldRecord,
    ...records,
  });

/** Reloads the module, as an app restart does. */
async function start() {
  vi.resetModules();
  const api = await import('./graphqlClient');
  const client = await api.createGraphqlClient();
  return { ...api, client };
}

function goToBackground() {
  const [, listener] = vi.mocked(AppState.addEventListener).mock.lastCall ?? [];
  listener?.('background');
}

beforeEach(() => {
  localStorage.clear();
  vi.spyOn(AppState, 'addEventListener');
});

it('restores its cache without unreachable records, and gives AppConfig the running version', async () => {
  localStorage.setItem(KEY, stored({ 'Product:1': { __typename: 'Product', sku: '1' } }));
  const { client, initGraphqlClientCache, createGraphqlClient } = await start();
  expect(client.readQuery({ query: AppConfigDocument })?.app?.version).toBe('0.1');
  expect(client.cache.extract()).not.toHaveProperty('Product:1');

  initGraphqlClientCache();
  const { data } = await client.query({ query: AppConfigDocument, fetchPolicy: 'cache-first' });
  expect(data?.app).toMatchObject({ version: APP_VERSION, catalogQueryMs: 1_200_000 });
  expect(await createGraphqlClient()).toBe(client);
});

it.each([
  ['no JSON', '{"ROOT_QUERY":'],
  ['no records', '7'],
  ['broken records', '{"ROOT_QUERY":null,"App:_":[{"__ref":5}]}'],
  ['too large', stored({ filler: 'x'.repeat(2_097_152) })],
])('starts with an empty cache when the stored copy is damaged: %s', async (_case, copy) => {
  localStorage.setItem(KEY, copy);
  const { client, initGraphqlClientCache } = await start();
  expect(client.readQuery({ query: AppConfigDocument })).toBeNull();
  initGraphqlClientCache();
  expect(client.readQuery({ query: AppConfigDocument })?.app?.version).toBe(APP_VERSION);
});

it("never stores the customer's document number", async () => {
  const { client, initGraphqlClientCache } = await start();
  initGraphqlClientCache();
  const getTaxDetails = { id_type: 'cpf', identification_value: '52998224725' } as const;
  client.writeQuery({ query: TaxDetailsDocument, data: { getTaxDetails } });
  goToBackground();
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toContain(APP_VERSION));
  expect(localStorage.getItem(KEY)).not.toContain('52998224725');
  expect(client.readQuery({ query: TaxDetailsDocument })).toMatchObject({ getTaxDetails });
});

it('stores its cache in the background, unless it has grown too large', async () => {
  const { client, initGraphqlClientCache } = await start();
  initGraphqlClientCache();
  goToBackground();
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toContain(APP_VERSION));

  client.writeQuery({
    query: AppConfigDocument,
    data: { app: { ...oldRecord, version: 'x'.repeat(2_097_152) } },
  });
  goToBackground();
  await vi.waitFor(() => expect(localStorage.getItem(KEY)).toBeNull());
});
