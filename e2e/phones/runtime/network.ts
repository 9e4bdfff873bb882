import { type Handler, createApp } from '../../../server/http/createApp.ts';
import { type RunningServer, listen } from '../../../server/http/listen.ts';
import type { Fault } from '../../../server/http/network.ts';
import { type World, createWorld } from '../../../server/world/world.ts';
import { isTimeSimulated } from './clock.ts';

/** How a request travels. */
export interface Trip {
  toServerMs: number;
  toPhoneMs: number;
  /** What the server's own network does to it. */
  fault?: Exclude<Fault['kind'], 'delay'>;
  /** Where the fault keeps the server from acting, it acts all the same, this much later. */
  actsAfterMs?: number;
}

export interface PhoneRequest {
  /** The GraphQL operation, or the path of another request. */
  name: string;
  variables: Record<string, unknown>;
}

const ORIGIN = 'http://localhost:4000';
const CALM: Trip = { toServerMs: 10, toPhoneMs: 20 };

/** Decides about each request of the phones, in the order in which they are sent. */
export const network = { plan: (_request: PhoneRequest): Trip => CALM };

let server: { world: World; respond: Handler } | undefined;

/** A newly seeded server. Simulated phones reach the latest one, and without a port. */
export async function startServer(): Promise<RunningServer> {
  if (!isTimeSimulated()) return listen(0);
  const world = createWorld();
  server = { world, respond: createApp(world) };
  return { url: ORIGIN, world, close() {} };
}

function describe(pathname: string, body: RequestInit['body']): PhoneRequest {
  if (!pathname.endsWith('/graphql')) return { name: pathname, variables: {} };
  const { operationName, variables } = JSON.parse(Buffer.from(body as Uint8Array).toString());
  return { name: operationName, variables };
}

/** Waits for simulated time to pass. */
const travel = (delayMs: number) => new Promise((resolve) => setTimeout(resolve, delayMs));

async function exchange(url: URL, init: RequestInit): Promise<Response> {
  if (!server || url.origin !== ORIGIN) throw new TypeError('Failed to fetch');
  const { world, respond } = server;
  // What has been sent arrives, even if the app no longer waits for a response.
  const send = async () => respond(new Request(url, { ...init, signal: null }));
  // The controls are the test's own, and not behind the phone's network.
  if (url.pathname.startsWith('/control')) return send();

  const request = describe(url.pathname, init.body);
  const { toServerMs, toPhoneMs, fault: kind, actsAfterMs } = network.plan(request);
  await travel(toServerMs);
  if (kind && world.isOnline) {
    const fault = { kind, operation: request.name, count: 1, delayMs: 0, message: 'Simulated' };
    world.faults.unshift(fault);
  }
  const response = send();
  if (actsAfterMs !== undefined) setTimeout(() => void Promise.allSettled([send()]), actsAfterMs);
  await Promise.allSettled([response]);
  const date = new Date().toUTCString();
  await travel(toPhoneMs);
  (await response).headers.set('date', date);
  return response;
}

/** By which the requests under way fail. */
const connections = new Set<(reason: unknown) => void>();

/** What has been sent arrives all the same. */
export function breakConnections(): void {
  for (const fail of connections) fail(new TypeError('Failed to fetch'));
}

/** Replaces `fetch` by a network that `network.plan` decides about. */
export function simulateNetwork(): void {
  server = undefined;
  // Some never get a response.
  connections.clear();
  network.plan = () => CALM;
  globalThis.fetch = (input, init = {}) => {
    const url = new URL(input instanceof Request ? input.url : input);
    const { signal } = init;
    const { promise: failure, reject: fail } = Promise.withResolvers<never>();
    signal?.addEventListener('abort', () => fail(signal.reason));
    connections.add(fail);
    return Promise.race([exchange(url, init), failure]).finally(() => connections.delete(fail));
  };
}
