import { ApolloClient, InMemoryCache, gql } from '@apollo/client';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { buildSettings } from '@/platform/buildSettings';
import { signInService } from '@/platform/services/signIn';
import { connectStore } from '@/state/access';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import { createLinkChain } from './linkChain';
import { repeatQueriesInFlight } from './repeatingLink';

const HUB_CONFIG = 'https://hubs.test/graphql';
const COUNTRY = 'https://br.test/graphql';

const transport = vi.fn<typeof fetch>();
const logged = { debug: vi.fn<typeof LOG.debug>(), warn: vi.fn<typeof LOG.warn>() };

function respondWith(body: object, status = 200) {
  transport.mockImplementation(async () => Response.json(body, { status }));
}

function setState({
  sessionId = 'session-1',
  apiUrl = COUNTRY,
  currentAssortment = 'CORE',
  userId = undefined as string | undefined,
} = {}) {
  const state = {
    session: { sessionId },
    hub: { apiUrl, currentAssortment },
    user: { id: userId },
  };
  connectStore({
    getState: () => state as RootState,
    dispatch: ((action: unknown) => action) as never,
  });
}

function send(
  operation: string,
  { settings = {}, headers = {}, variables = {} }: Record<string, object> = {},
) {
  const link = createLinkChain({
    ...buildSettings,
    ENV: 'PRODUCTION',
    HUBCONFIG_URL: HUB_CONFIG,
    ...settings,
  });
  const client = new ApolloClient({ link, cache: new InMemoryCache() });
  const document = gql(operation);
  return operation.startsWith('query')
    ? client.query({ query: document, variables, context: { headers } })
    : client.mutate({ mutation: document, variables, context: { headers } });
}

function lastRequest() {
  const [url, init] = transport.mock.lastCall ?? [];
  return { url, headers: new Headers(init?.headers) };
}

beforeEach(() => {
  vi.stubGlobal('fetch', transport.mockReset());
  vi.spyOn(LOG, 'debug').mockImplementation(logged.debug.mockReset());
  vi.spyOn(LOG, 'warn').mockImplementation(logged.warn.mockReset());
  vi.spyOn(signInService, 'getIdToken').mockResolvedValue('token-1');
  setState();
  respondWith({ data: { ok: true } });
});

describe('address and headers', () => {
  const signedOut = () =>
    vi.mocked(signInService.getIdToken).mockRejectedValue({ code: 'auth/no-current-user' });

  it.each<
    [string, () => void, string, Record<string, object>, string, Record<string, string | null>]
  >([
    [
      'the country API gets token, session and brand',
      () => setState(),
      'UpdateUser',
      {},
      COUNTRY,
      {
        authorization: 'token-1',
        'x-topsort-id': 'session-1',
        'x-brand-name': 'tovu',
        'x-assortment-type': 'core',
      },
    ],
    [
      'hub configuration gets no session',
      () => setState({ currentAssortment: 'PLUS' }),
      'hubConfigurationFromHubConfig',
      {},
      HUB_CONFIG,
      { authorization: 'token-1', 'x-topsort-id': null, 'x-assortment-type': 'plus' },
    ],
    ['the name decides by exact case', () => setState(), 'fromHubConfig', {}, COUNTRY, {}],
    [
      'a guest before the session is initialised',
      () => (signedOut(), setState({ sessionId: '' })),
      'UpdateUser',
      {},
      COUNTRY,
      { authorization: null, 'x-topsort-id': '' },
    ],
    [
      "the caller's assortment wins",
      () => setState(),
      'hubByCoordinatesFromHubConfig',
      { headers: { 'X-ASSORTMENT-TYPE': 'plus' } },
      HUB_CONFIG,
      { 'x-assortment-type': 'plus' },
    ],
    [
      'no brand',
      () => setState(),
      'UpdateUser',
      { settings: { APP_BRAND: '' } },
      COUNTRY,
      { 'x-brand-name': null, 'x-assortment-type': null },
    ],
    [
      'the token is not sent over plain http',
      () => setState({ apiUrl: 'http://br.test/graphql' }),
      'UpdateUser',
      {},
      'http://br.test/graphql',
      { authorization: null, 'x-topsort-id': 'session-1' },
    ],
    [
      'but not in development',
      () => setState({ apiUrl: 'http://localhost/graphql' }),
      'UpdateUser',
      { settings: { ENV: 'DEVELOPMENT' } },
      'http://localhost/graphql',
      { authorization: 'token-1' },
    ],
  ])('%s', async (_case, arrange, operationName, options, url, headers) => {
    arrange();
    await send(`mutation ${operationName} { ok }`, options);
    const request = lastRequest();
    expect(request.url).toBe(url);
    for (const [name, value] of Object.entries(headers)) {
      expect([name, request.headers.get(name)]).toEqual([name, value]);
    }
  });
});

describe('failures', () => {
  beforeEach(() => vi.useFakeTimers());

  async function failureOf(operationName: string): Promise<string> {
    const failure = send(`mutation ${operationName} { ok }`).then(() => 'none', String);
    await vi.runAllTimersAsync();
    return failure;
  }

  it.each([
    ['any request is tried three times', 'AddVoucher', 3],
    ['an order is placed once', 'addOrder', 1],
    ['a payment method is added once', 'AddPaymentMethod', 1],
    ['an address is saved once', 'AddUserAddress', 1],
    ['a payment is started once', 'initiateTovuPayment', 1],
    ['a payment at the door is requested once', 'initTransactionPOS', 1],
    ['an account is deleted once', 'disableAccount', 1],
    ['a report is sent once', 'SubmitSupport', 1],
  ])('%s', async (_case, operationName, attempts) => {
    transport.mockRejectedValue(new Error('offline'));
    expect(await failureOf(operationName)).toContain('offline');
    expect(transport).toHaveBeenCalledTimes(attempts);
    expect(logged.debug.mock.calls).toEqual(
      Array(attempts - 1).fill([`retry network request for ${operationName}`]),
    );
    expect(logged.warn.mock.calls).toEqual(
      Array(attempts).fill([
        `[network error] operationName:${operationName} message:offline variables:{}`,
      ]),
    );
  });

  it.each([
    ['a query', 'query activeOrders { ok }', 14, 2],
    ['the catalogue', 'query allCategories { ok }', 68, 2],
    ['what screens can do without', 'query GetUserProfile { ok }', 4, 1],
    ['a change of the order', 'mutation SetTip { ok }', 16, 2],
    ['an order', 'mutation addOrder { ok }', 15, 1],
    ['a payment', 'mutation initiateTovuPayment { ok }', 60, 1],
  ])('the timeout of %s', async (_case, operation, seconds, requests) => {
    transport.mockReturnValue(new Promise(() => {}));
    // No delay before a retry.
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const startedAt = Date.now();
    let waited = Infinity;
    void send(operation).catch(() => {
      waited = (Date.now() - startedAt) / 1000;
    });
    await vi.advanceTimersByTimeAsync(600_000);
    expect(waited).toBeCloseTo(seconds, 1);
    expect(transport).toHaveBeenCalledTimes(requests);
  });

  it('fails a request whose response has neither data nor errors', async () => {
    respondWith({ data: null });
    expect(await failureOf('addOrder')).toContain('The response has no data');
  });

  it('logs each GraphQL error once, without secrets, and does not retry', async () => {
    respondWith({ data: null, errors: [{ message: 'No' }, { message: 'Invalid value "4111"' }] });
    const variables = {
      input: { nickname: 'Blue', adyenCard: { encryptedNumber: '4111' }, email: 'a@b.test' },
    };
    const operation = 'mutation Send($input: Input) { ok(input: $input) }';
    await expect(send(operation, { variables })).rejects.toThrow('No');
    const shown =
      'variables:{"input":{"nickname":"Blue","adyenCard":{"encryptedNumber":"[hidden]"},"email":"[hidden]"}}';
    expect(logged.warn.mock.calls).toEqual([
      [`[graphql error] operationName:Send message:No ${shown}`],
      [`[graphql error] operationName:Send message:Invalid value "[hidden]" ${shown}`],
    ]);
    expect(transport).toHaveBeenCalledTimes(1);
  });

  it('logs the errors that a refused request carries before the refusal', async () => {
    respondWith({ errors: [{ message: 'Broken' }] }, 500);
    expect(await failureOf('addOrder')).toContain('500');
    expect(logged.warn.mock.calls.map(([line]) => String(line).split(' variables')[0])).toEqual([
      '[graphql error] operationName:addOrder message:Broken',
      '[network error] operationName:addOrder message:Response not successful: Received status code 500',
    ]);
  });
});

describe('a query', () => {
  beforeEach(() => vi.useFakeTimers());
  const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
  const noResponse = () => new Promise<Response>(() => {});

  function openClient() {
    const link = createLinkChain({ ...buildSettings, ENV: 'PRODUCTION' });
    const client = new ApolloClient({
      link,
      cache: new InMemoryCache(),
      queryDeduplication: false,
      defaultOptions: { query: { fetchPolicy: 'no-cache' } },
    });
    // Until everything in flight has timed out, which the next test would repeat.
    onTestFinished(async () => {
      await pass(70_000);
    });
    const responses: unknown[] = [];
    const ask = (operationName: string) =>
      void client
        .query({ query: gql(`query ${operationName} { ok }`) })
        .then(({ data }) => responses.push(data), String);
    const change = () => client.mutate({ mutation: gql('mutation SetTip { ok }') });
    return { ask, change, responses };
  }

  it('that has died holds up neither itself nor those who ask later', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementationOnce(noResponse);
    ask('getOrder');
    await pass(3900);
    ask('getOrder');
    expect(responses).toEqual([]);
    await pass(200);
    expect(responses).toEqual([{ ok: true }, { ok: true }]);
  });

  it('that has died does not hold up itself when its repetition fails', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementationOnce(noResponse).mockRejectedValueOnce(new TypeError('Broken off'));
    ask('getOrder');
    await pass(6100);
    expect(transport).toHaveBeenCalledTimes(3);
    expect(responses).toEqual([{ ok: true }]);
  });

  it('that has died gets its response on a slow network, however often it is asked for', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 3000));
      return Response.json({ data: { ok: true } });
    });
    ask('getOrder');
    await pass(3100);
    transport.mockImplementationOnce(noResponse);
    for (let poll = 0; poll < 6; poll += 1) {
      ask('singleProduct');
      await pass(2000);
    }
    expect(responses.length).toBeGreaterThan(1);
  });

  it.each([
    ['long ago', 'getOrder', 30_000, 10],
    ['just before its end', 'getOrder', 10_000, 7000],
    ['and is alone but for a check of the network', 'NetworkCheck', 10_000, 7000],
  ])('that was sent into a tunnel, %s, is sent again behind it', async (...args) => {
    const [_case, next, tunnelMs, maxMs] = args;
    const { ask, responses } = openClient();
    const data = { availableCategories: { categories: [{ id: 'fruit' }] } };
    respondWith({ data });
    ask('getOrder');
    await pass(10);
    transport.mockImplementation(noResponse);
    ask('allCategories');
    await pass(tunnelMs);
    respondWith({ data });
    ask(next);
    await pass(maxMs);
    expect(responses).toEqual([data, data, data]);
  });

  it('on which a slow server is at work is not sent again at each check of the network', async () => {
    const { ask, responses } = openClient();
    const data = { availableCategories: { categories: [{ id: 'fruit' }] } };
    respondWith({ data });
    ask('getOrder');
    await pass(10);
    transport.mockImplementationOnce(noResponse).mockImplementation(async (_url, { body } = {}) => {
      const isSlow = (body as string).includes('allCategories');
      await new Promise((resolve) => setTimeout(resolve, isSlow ? 20_000 : 100));
      return Response.json({ data });
    });
    ask('allCategories');
    for (let checks = 0; checks < 4; checks += 1) {
      await pass(10_000);
      ask('NetworkCheck');
    }
    await pass(200);
    expect(responses).toHaveLength(6);
  });

  it('is sent once for all who ask while it is under way', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementationOnce(noResponse);
    ask('getOrder');
    ask('getOrder');
    await pass(2000);
    ask('getOrder');
    // Too new to be lost with the last network.
    ask('singleProduct');
    await pass(10);
    repeatQueriesInFlight();
    await pass(10);
    expect(responses).toHaveLength(4);
    expect(transport).toHaveBeenCalledTimes(3);
  });

  it('does not get the response to the same query of another customer', async () => {
    const { ask, responses } = openClient();
    vi.mocked(signInService.getIdToken).mockResolvedValueOnce('Ana').mockResolvedValue('Bruno');
    transport.mockImplementation(async (_url, init) =>
      Response.json({ data: { ok: new Headers(init?.headers).get('authorization') } }),
    );
    ask('getOrder');
    ask('getOrder');
    await pass(10);
    expect(responses).toEqual([{ ok: 'Ana' }, { ok: 'Bruno' }]);
  });

  it('that arrives slowly is repeated only on a new network, and shares that with one other', async () => {
    const { ask, responses } = openClient();
    const body = new TransformStream<Uint8Array, Uint8Array>();
    const options = { headers: { 'content-type': 'application/json' } };
    transport.mockResolvedValueOnce(new Response(body.readable, options));
    transport.mockImplementation(noResponse);
    ask('getOrder');
    await pass(8000);
    expect(transport).toHaveBeenCalledTimes(1);

    // The phone reports its network, and the customer comes back to the app.
    repeatQueriesInFlight();
    repeatQueriesInFlight();
    expect(transport).toHaveBeenCalledTimes(2);
    await pass(1000);
    repeatQueriesInFlight();
    const signals = transport.mock.calls.map(([, init]) => init?.signal);
    expect(signals.map((signal) => signal?.aborted)).toEqual([false, true, false]);

    const writer = body.writable.getWriter();
    void writer.write(new TextEncoder().encode('{"data":{"ok":"slow"}}'));
    void writer.close();
    await pass(10);
    expect(responses).toEqual([{ ok: 'slow' }]);
  });

  it('survives the old network, and is repeated on the new one', async () => {
    const { ask, responses } = openClient();
    const [old, first] = [Promise.withResolvers<Response>(), Promise.withResolvers<Response>()];
    transport.mockReturnValueOnce(old.promise).mockReturnValueOnce(first.promise);
    ask('getOrder');
    await pass(2000);
    repeatQueriesInFlight();
    old.reject(new TypeError('The network has changed'));
    await pass(3000);
    expect(transport).toHaveBeenCalledTimes(2);
    first.resolve(Response.json({ data: { ok: true } }));
    await pass(10);
    expect(responses).toEqual([{ ok: true }]);
  });

  it('that only its own response is missing for is not sent again each time that others get theirs', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementation(async (_url, { body } = {}) =>
      (body as string).includes('allCategories')
        ? noResponse()
        : Response.json({ data: { ok: true } }),
    );
    ask('allCategories');
    for (let poll = 0; poll < 20; poll += 1) {
      ask('getOrder');
      await pass(3000);
    }
    expect(responses).toHaveLength(20);
    expect(transport).toHaveBeenCalledTimes(22);
  });

  it('never brings what was so before a change to those who know what has become of it', async () => {
    const { ask, responses, change } = openClient();
    const old = Promise.withResolvers<Response>();
    transport.mockReturnValueOnce(old.promise);
    ask('getOrder');
    await change();
    respondWith({ data: { ok: 'new' } });
    ask('getOrder');
    await pass(10);
    old.resolve(Response.json({ data: { ok: 'old' } }));
    await pass(10);
    expect(responses).toEqual([{ ok: 'new' }, { ok: 'new' }]);
  });

  it('is sent once to a server that is known to be slow', async () => {
    const { ask, responses } = openClient();
    transport.mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 5000));
      return Response.json({ data: { ok: true } });
    });
    for (const [operationName, requests] of Object.entries({ getOrder: 2, singleProduct: 3 })) {
      ask(operationName);
      await pass(5100);
      expect(transport).toHaveBeenCalledTimes(requests);
    }
    expect(responses).toHaveLength(2);
  });

  it.each([
    ['nothing', { availableCategories: null }],
    ['no list', { availableCategories: { categories: null } }],
    ['an empty shop', { availableCategories: { categories: [] } }],
    ['only blank entries', { availableCategories: { categories: [{ id: null }, null] } }],
  ])('for the catalogue is sent again when the response has %s', async (_case, empty) => {
    const data = { availableCategories: { categories: [{ id: 'fruit' }] } };
    transport.mockImplementationOnce(async () => Response.json({ data: empty }));
    transport.mockImplementation(async () => Response.json({ data }));
    const response = send('query allCategories { availableCategories { categories { id } } }');
    await pass(5000);
    expect((await response).data).toEqual(data);
    expect(transport).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['query activeOrders', 'getUserActiveOrders'],
    ['query Addresses', 'getUserAddresses'],
    ['query SearchProducts', 'searchProducts'],
    ['query orderDetails', 'order'],
    ['mutation ValidateOrder', 'validateOrder'],
  ])('%s is repeated when a response is empty, and fails when all are', async (name, field) => {
    respondWith({ data: { [field]: null } });
    const response = send(`${name} { ${field} { id } }`).catch(String);
    await pass(5000);
    expect(await response).toContain(`no ${field}`);
    expect(transport).toHaveBeenCalledTimes(3);
  });

  it('fails when it gets a list of blank entries', async () => {
    const blank = { __typename: 'ScheduleGroup', id: null, container: { id: null } };
    respondWith({ data: { getCurrentCartSchedule: [blank, blank] } });
    const query = 'query GetCurrentCartSchedule { getCurrentCartSchedule { id container { id } } }';
    const response = send(query).catch(String);
    await pass(5000);
    expect(await response).toContain('no getCurrentCartSchedule');
  });

  it.each([
    ['hubByCoordinatesFromHubConfig', { hubByCoordinates: null }],
    ['taxDetails', { getTaxDetails: { id: null } }],
    ['activeOrders', { getUserActiveOrders: [] }],
    // The others are shown.
    ['OrderHistories', { orderHistories: [{ id: null }, { id: '1' }] }],
  ])('%s may say that there is nothing', async (name, data) => {
    respondWith({ data });
    setState({ userId: 'Ana' });
    const response = send(`query ${name} { ${Object.keys(data)[0]} { id } }`);
    expect((await response).data).toEqual(data);
  });
});

it('cuts a text of megabytes, wherever it is in a response', async () => {
  respondWith({ data: { products: [{ name: 'Banana' }, { name: 'x'.repeat(5_000_000) }] } });
  const { data } = await send('query Names { products { name } }');
  const { products } = data as { products: { name: string }[] };
  expect(products.map(({ name }) => name.length)).toEqual([6, 200_001]);
});
