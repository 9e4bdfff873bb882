/*
 * Tests the service functions through a real GraphQL client against a simulated server.
 * `server.intercept` replaces the answer to a named operation, or to all with "*", and
 * `server.operations` records what was sent. The tests cover the parsing of responses, failures,
 * the variables sent, and how the client's deduplication and cache behave when requests overlap.
 * Setup runs anew before each test, so an intercept set in one applies to that test's server.
 */
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { LOG } from '@/state/log/logger';
import { AssortmentType } from '@/state/schemaEnums.generated';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { signIn } from '@/testing/signIn';
import { placeOrder } from '../../../server/testing/orders.ts';
import { createGraphqlClient } from '../client/graphqlClient';
import {
  HubEtaByCoordinatesFromHubConfigDocument,
  OrderHistoriesDocument,
} from '../operations.generated';
import {
  fetchProductNames,
  fetchRecSpecificSkusRankingsQuery,
  fetchTopSortInfoProductsQuery,
} from './catalog';
import {
  fetchCountriesFromHubConfig,
  fetchHubByCoordinatesFromHubConfig2,
  fetchHubEtaByCoordinatesFromHubConfig,
  findHub,
} from './hub';
import { fetchGetSlots, mutateAddAttributes, mutateAddVoucher, mutateRateOrder } from './order';
import { fetchGetPaymentMethods, mutateDeleteStoredCard } from './payment';

/**
 * The fields that both hub queries in the cache test can share. The intercept below adds the type
 * name and the identifier.
 */
const noHubEta = { state: 'OPEN', weekHours: null, eta: null, nextOpenTime: null };
let server: ReturnType<typeof connectServer>;
/**
 * Builds a new `Response` for each request, because a response's body can be read only once.
 */
const respondWith = (body: object) => void server.intercept('*', () => Response.json(body));

beforeEach(async () => {
  // The failure test below switches to fake timers and does not switch back.
  vi.useRealTimers();
  server = connectServer();
  vi.spyOn(LOG, 'warn').mockImplementation(() => undefined);
  createStore();
  await createGraphqlClient();
});

describe('results parsed from a response', () => {
  // Each row has a name, the call, the `data` that the server answers with, and the parsed result.
  it.each<[string, () => Promise<unknown>, object, unknown]>([
    [
      'countries with gaps',
      fetchCountriesFromHubConfig,
      { countries: [{ name: 'Brasil', isoCode: 'BR', dialCode: '55', flag: null }, null] },
      [
        { name: 'Brasil', isoCode: 'BR', dialCode: '55', flag: '' },
        { name: '', isoCode: '', dialCode: '', flag: '' },
      ],
    ],
    [
      'products without a name',
      () => fetchProductNames(['1', '2']),
      { products: [{ title2: '', sku: '1' }, null, { title2: 'Milk', sku: '2' }] },
      [{ name: 'Milk', sku: '2' }],
    ],
    [
      'rankings, equal and missing ones in the order of the server',
      () => fetchRecSpecificSkusRankingsQuery(['a', 'b', 'c', 'd'], undefined, 'hub'),
      {
        getRecSpecificSkusRankings: [
          { sku: 'a', rank: 3 },
          { sku: 'b', rank: null },
          { sku: 'c', rank: 1 },
          { sku: 'd', rank: 3 },
        ],
      },
      [
        { sku: 'c', rank: 1, topSortRank: 1 },
        { sku: 'a', rank: 3, topSortRank: 3 },
        { sku: 'd', rank: 3, topSortRank: 3 },
        { sku: 'b', rank: null, topSortRank: undefined },
      ],
    ],
    [
      'an auction without products',
      () => fetchTopSortInfoProductsQuery(['a'], true),
      { topSortInfo: { auctionId: 'x', products: null } },
      [],
    ],
  ])('%s', async (_case, call, data, result) => {
    respondWith({ data });
    expect(await call()).toEqual(result);
  });
});

describe('failures', () => {
  // The body has errors and no data, so it counts as a complete failure and not as a partial
  // result.
  beforeEach(() => respondWith({ errors: [{ message: 'Down' }] }));

  it.each<[string, () => Promise<unknown>, unknown, string]>([
    ['names', () => fetchProductNames(['1']), [], ' -- fetchProductNames query failure. '],
  ])('start-up goes on without the %s', async (_case, call, result, warning) => {
    expect(await call()).toEqual(result);
    // The warning has to carry the error itself, not just the fixed text.
    expect(LOG.warn).toHaveBeenLastCalledWith(
      expect.stringContaining(warning),
      expect.objectContaining({ message: 'Down' }),
    );
  });

  it('other calls reject, but a refused voucher is returned in `errors`', async () => {
    await expect(fetchCountriesFromHubConfig()).rejects.toThrow('Down');
    // The same response that makes the call above reject resolves here, because vouchers use the
    // error policy "all".
    expect((await mutateAddVoucher('1', 'X')).errors).toEqual([{ message: 'Down' }]);

    // With fake timers, whatever the client waits for before it gives up passes at once.
    vi.useFakeTimers();
    server.intercept('*', () => Promise.reject(new Error('offline')));
    // Both outcomes become a text. The rejection handler is attached before the timers run, so the
    // failure is never an unhandled rejection.
    const unsent = mutateAddVoucher('1', 'X').then(() => 'resolved', String);
    await vi.runAllTimersAsync();
    expect(await unsent).toContain('offline');
  });
});

// Each row has a name, the call and the variables that the last request must contain.
it.each<[string, () => Promise<unknown>, object]>([
  [
    'coordinates as texts',
    () => findHub({ lat: -23.5, lng: -46.6 }, AssortmentType.Core),
    { lat: '-23.5', lng: '-46.6' },
  ],
  ['free slots only', () => fetchGetSlots('a'), { hubId: 'a', showUnavailable: false }],
  [
    'both notes, even empty',
    () => mutateAddAttributes('1', '', 'Ring'),
    {
      orderId: '1',
      attributes: [
        { name: 'apartmentsNumber', value: '' },
        { name: 'riderNotes', value: 'Ring' },
      ],
    },
  ],
])('sends %s', async (_case, call, variables) => {
  // One body serves all rows. The explicit null means that no hub serves the address, whereas a
  // missing field would make `findHub` throw.
  respondWith({ data: { hubByCoordinates: null, slots: [] } });
  await call();
  // `findHub` asks for both assortments here, as neither has a hub. The last request is the one
  // for the other assortment, with the same coordinates.
  expect(server.operations.at(-1)).toMatchObject({ variables });
});

describe('the hubs of both assortments at one place', () => {
  beforeEach(() => {
    // The hub's identifier repeats the request's header, so a result shows which assortment it was
    // fetched for.
    server.intercept('*', ({ headers }) => {
      const id = headers.get('x-assortment-type');
      return Response.json({ data: { hubByCoordinates: { __typename: 'Hub', id, ...noHubEta } } });
    });
  });

  it('are deduplicated per assortment when requested at the same time', async () => {
    const { Core, Plus } = AssortmentType;
    const found = await Promise.all(
      [Core, Plus, Core].map((assortment) => findHub({ lat: 1, lng: 2 }, assortment)),
    );
    expect(found.map(({ hubByCoordinates }) => hubByCoordinates?.id)).toEqual([
      'core',
      'plus',
      'core',
    ]);
    // Three lookups make two requests: the second for Core shares the first one's, while Plus
    // differs in its header and must not be merged with them.
    expect(server.operations).toHaveLength(2);
  });

  it('do not overwrite each other in the cache', async () => {
    // Puts the Core hub into the cache. The next request has the same coordinates, under which it
    // could replace that entry.
    await fetchHubEtaByCoordinatesFromHubConfig('1', '2', 'core');
    const other = await fetchHubByCoordinatesFromHubConfig2('1', '2', 'plus');
    expect(other.data?.hubByCoordinates?.id).toBe('plus');

    // Reads from the cache without a request. This relies on `createGraphqlClient` giving access
    // to the cache that the calls above used.
    const shown = (await createGraphqlClient()).readQuery({
      query: HubEtaByCoordinatesFromHubConfigDocument,
      variables: { lat: '1', lng: '2' },
    });
    expect(shown?.hubByCoordinates?.id).toBe('core');
  });
});

test('a list that is asked for after a change is not the one still in flight', async () => {
  const { promise: isChanged, resolve: change } = Promise.withResolvers<void>();
  // The list is held back until `change` is called, so the first request is still open while the
  // card is deleted.
  server.intercept('getPaymentMethods', async () => {
    await isChanged;
    const none = { paymentMethods: [], storedPaymentMethods: [] };
    return Response.json({ data: { paymentMethodsForCountryV2: none } });
  });
  server.intercept('DeleteStoredCard', () => Response.json({ data: { deleteStoredCard: true } }));
  const lists = [fetchGetPaymentMethods()];
  await mutateDeleteStoredCard('1');
  // The query and its variables equal those of the open request. Joining it could return a list
  // from before the deletion, so a second request is expected.
  lists.push(fetchGetPaymentMethods());
  change();
  await Promise.all(lists);
  expect(server.operations.map(({ name }) => name)).toEqual([
    'getPaymentMethods',
    'DeleteStoredCard',
    'getPaymentMethods',
  ]);
});

test('the order history has stars as soon as they are sent, and keeps only accepted ones', async () => {
  const { id } = await signIn(server.world, createStore());
  const order = Object.assign(placeOrder(server.world, id), { stage: 'fulfilled' });
  const client = await createGraphqlClient();
  const query = OrderHistoriesDocument;
  // The history must be in the cache first, as a rating changes only an order that is already
  // there.
  await client.query({ query, fetchPolicy: 'network-only' });
  // The second argument, true, includes optimistic data. Without it, the stars would not be
  // visible before the server answers.
  const shown = () =>
    client
      .readQuery({ query }, true)
      ?.orderHistories?.find((listed) => listed?.orderId === order.id)?.rating;
  const stars = { orderId: order.id, rating: 3, status: 'Rated' } as const;

  // The refusal is a normal response with a status, so the mutation resolves and the stars must go
  // because of that status alone.
  const restore = server.intercept('rateOrder', () =>
    Response.json({ data: { rateOrder: { status: 'Failure', error: 'No' } } }),
  );
  const refused = mutateRateOrder(stars);
  // Checked before the answer is awaited, so these stars can come only from the optimistic
  // response.
  expect(shown()).toMatchObject({ status: 'Rated', rating: 3 });
  await refused;
  expect(shown()).toMatchObject({ status: 'Unrated', rating: null });

  // Ends the intercept, so the simulated server handles the next ratings itself.
  restore();
  await mutateRateOrder(stars);
  expect(shown()).toMatchObject({ status: 'Rated', rating: 3 });
  // A dismissal without a rating leaves the three stars in place.
  await mutateRateOrder({ orderId: order.id, status: 'Dismissed' });
  expect(shown()).toMatchObject({ status: 'Rated', rating: 3 });
});
