// @vitest-environment node
import { afterEach, beforeEach, expect, test } from 'vitest';
import { runCommand } from '../control/createControlHandler.ts';
import { openSession } from '../testing/customers.ts';
import { type RunningServer, listen } from './listen.ts';

let server: RunningServer;
let customer: ReturnType<typeof openSession>;

// A new server and world for every test, so that faults, the network switch and the changed name
// do not carry over.
beforeEach(async () => {
  server = await listen(0);
  customer = openSession(server.world, 'Ana');
});
afterEach(() => server.close());

/**
 * Acts on the world directly, without a request that could itself meet a fault.
 */
const addFault = (fault: Record<string, unknown>) => runCommand(server.world, 'add-fault', fault);

/** Changes the customer's first name, and tells how the request ended for the client. */
async function rename(operationName = 'Rename'): Promise<string> {
  // The name stands in the query as well as in the body, because the server must find an operation
  // of that name in the document.
  const query = `mutation ${operationName} { updateUser(payload: { first_name: "Bia" }) { name } }`;
  try {
    const response = await fetch(`${server.url}/graphql`, {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: customer.token },
      signal: AbortSignal.timeout(5000),
      body: JSON.stringify({ operationName, query }),
    });
    if (!response.ok) return `status ${response.status}`;
    const { data, errors } = await response.json();
    // Errors are checked first; `empty` means a successful response whose field holds no user.
    return errors?.[0].message ?? (data.updateUser ? 'ok' : 'empty');
  } catch (error) {
    // `fetch` rejects with a TypeError when the connection breaks, and with a TimeoutError when
    // the signal above ends the wait after 5 seconds.
    return (error as Error).name;
  }
}

// The last column tells whether the mutation ran: `Ana` means the fault struck before it, `Bia`
// that the change was made although the client saw a failure.
test.each([
  ['http-500', 'status 500', 'Ana'],
  ['graphql-error', 'Out of order', 'Ana'],
  ['drop-before', 'TypeError', 'Ana'],
  ['drop-after', 'TypeError', 'Bia'],
  ['no-response', 'TimeoutError', 'Bia'],
  ['empty', 'empty', 'Bia'],
])('the fault %s ends a request with "%s" and leaves the name %s', async (kind, outcome, name) => {
  addFault({ kind, message: 'Out of order' });
  expect(await rename()).toBe(outcome);
  expect(customer.person.profile?.firstName).toBe(name);
  // A fault without a count applies to one request, so the second attempt succeeds.
  expect(await rename()).toBe('ok');
});

test('faults apply in order, each to the next requests of its own operation or path', async () => {
  // Added first but meant for another path, so it must not hold up the faults behind it.
  addFault({ kind: 'http-500', operation: '/sign-in' });
  addFault({ kind: 'http-500', operation: 'Rename', count: 2 });
  addFault({ kind: 'drop-before', operation: 'Rename' });
  const outcomes = [];
  // `Other` matches no fault. The first two `Rename` requests use up the count of 2, the third
  // meets the dropped connection and the fourth succeeds.
  for (const name of ['Other', 'Rename', 'Rename', 'Rename', 'Rename']) {
    outcomes.push(await rename(name));
  }
  expect(outcomes).toEqual(['ok', 'status 500', 'status 500', 'TypeError', 'ok']);
  // The first fault is still waiting, and `/sign-in` also covers the paths below it.
  expect((await fetch(`${server.url}/sign-in/confirm`)).status).toBe(500);
});

test('a fault for every operation is not used up by the toggle poll, and can be cleared', async () => {
  // Two uses: the poll takes none and the rename takes one, so one is left for `clear-faults` to
  // remove. Without that command the last rename would fail.
  addFault({ kind: 'http-500', count: 2 });
  expect((await fetch(`${server.url}/api/frontend`)).status).toBe(200);
  expect(await rename()).toBe('status 500');
  runCommand(server.world, 'clear-faults');
  expect(await rename()).toBe('ok');
});

test('with the network off, connections to the services and pictures break; the controls work', async () => {
  runCommand(server.world, 'set-network', { isOnline: false });
  const paths = ['/graphql', '/hub-config/graphql', '/api/frontend', '/sign-in/confirm'];
  // One path for each kind of service, as every route wrapped in `remote` has to break.
  for (const path of [...paths, '/pages/store', '/pictures/flags/br.svg']) {
    await expect(fetch(server.url + path)).rejects.toThrow('fetch failed');
  }
  // Sent over HTTP on purpose: `/control` is not wrapped in `remote`, so it can switch the network
  // back on.
  await fetch(`${server.url}/control/set-network`, { method: 'POST', body: '{"isOnline":true}' });
  expect(await rename()).toBe('ok');
});
