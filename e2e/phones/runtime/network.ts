import type { RunningServer } from '../../../server/http/listen.ts';
import type { Fault } from '../../../server/http/network.ts';

/** How a request travels. */
export interface Trip {
  toServerMs: number;
  toPhoneMs: number;
  /** What the server's own network does to it. */
  fault?: Exclude<Fault['kind'], 'delay'>;
  /** The server acts all the same, this long after the fault: the phone's connection has died. */
  actsAfterMs?: number;
}

export interface PhoneRequest {
  /** The GraphQL operation, or the path of another request. */
  name: string;
  variables: Record<string, unknown>;
}

const CALM: Trip = { toServerMs: 10, toPhoneMs: 20 };

/** Decides about each request of the phones, whose order is that of their sending. */
export const network = { plan: (_request: PhoneRequest): Trip => CALM };

const servers = new Map<string, RunningServer>();

/** Lets requests reach a server without a socket, once `simulateNetwork` has been called. */
export const connectServer = (server: RunningServer) => void servers.set(server.url, server);

/** Waits for the simulated time, without making it pass. */
const travel = (delayMs: number) => new Promise((resolve) => setTimeout(resolve, delayMs));

function describe(pathname: string, body: unknown): PhoneRequest {
  if (!pathname.endsWith('/graphql')) return { name: pathname, variables: {} };
  const { operationName, variables = {} } = JSON.parse(String(body));
  return { name: operationName, variables };
}

async function exchange(
  { world, respond }: RunningServer,
  url: URL,
  init: RequestInit,
): Promise<Response> {
  // What has been sent arrives, even if the app no longer waits for a response.
  const send = () => respond(new Request(url, { ...init, signal: null }));
  // The controls are the test's own, and not behind the phone's network.
  if (url.pathname.startsWith('/control')) return send();
  const body = init.body && Buffer.from(init.body as Uint8Array).toString();
  const request = describe(url.pathname, body);
  const { toServerMs, toPhoneMs, fault, actsAfterMs } = network.plan(request);
  await travel(toServerMs);
  if (fault) {
    const operation = request.name;
    world.faults.unshift({ kind: fault, operation, count: 1, delayMs: 0, message: 'Simulated' });
  }
  if (actsAfterMs !== undefined) setTimeout(() => void send(), actsAfterMs);
  const response = await Promise.allSettled([send()]);
  await travel(toPhoneMs);
  if (response[0].status === 'rejected') throw response[0].reason;
  return response[0].value;
}

const whenAborted = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

/** Replaces `fetch`, which reaches only the servers that are connected from now on. */
export function simulateNetwork(): void {
  servers.clear();
  network.plan = () => CALM;
  globalThis.fetch = (input, init = {}) => {
    const url = new URL(input instanceof Request ? input.url : input);
    const server = servers.get(url.origin);
    if (!server) return Promise.reject(new TypeError('Failed to fetch'));
    return Promise.race([exchange(server, url, init), whenAborted(init.signal)]);
  };
}
