import type { World } from '../world/world.ts';
import type { Handler } from './createApp.ts';

/**
 * "drop-before" breaks the connection before the server acts, "drop-after" once it has acted, and
 * "no-response" keeps it open for ever. An "empty" response has null in every field.
 */
export const faultKinds = [
  'delay',
  'http-500',
  'graphql-error',
  'drop-before',
  'drop-after',
  'no-response',
  'empty',
] as const;

export interface Fault {
  kind: (typeof faultKinds)[number];
  /** A GraphQL operation's name, "*" for all of them, or the start of a path such as "/sign-in". */
  operation: string;
  /** How many more requests it affects. */
  count: number;
  /** For "delay": how long the request is held before the server acts. */
  delayMs: number;
  /** For "http-500" and "graphql-error". */
  message: string;
}

/**
 * Thrown instead of returning a response. `listen` closes the socket for it; a test that calls the
 * handler as its `fetch` sees the `TypeError` that `fetch` rejects with.
 */
export class BrokenConnection extends TypeError {
  /** Whether the response headers are still sent. */
  readonly isMidResponse: boolean;

  constructor({ isMidResponse }: { isMidResponse: boolean }) {
    super('Failed to fetch');
    this.isMidResponse = isMidResponse;
  }
}

const MAX_SEEN_OPERATIONS = 200;

/** '' for an anonymous operation, undefined for a request that is not GraphQL. */
function operationNameOf(pathname: string, body: string): string | undefined {
  if (!pathname.endsWith('/graphql')) return undefined;
  try {
    const { operationName } = JSON.parse(body);
    return typeof operationName === 'string' ? operationName : '';
  } catch {
    return '';
  }
}

/** Counts a request against the oldest fault that matches it. */
function takeFault(world: World, pathname: string, name?: string): Fault | undefined {
  const fault = world.faults.find(({ operation }) => {
    if (operation.startsWith('/')) return pathname.startsWith(operation);
    return name !== undefined && (operation === '*' || operation === name);
  });
  if (!fault) return undefined;
  fault.count -= 1;
  world.faults = world.faults.filter(({ count }) => count > 0);
  return fault;
}

async function emptied(response: Response): Promise<Response> {
  const { data } = (await response.json()) as { data?: object | null };
  const fields = Object.keys(data ?? {}).map((field) => [field, null]);
  return Response.json({ data: Object.fromEntries(fields) });
}

/** Puts a handler behind the phone's network, which the controls can switch off or disturb. */
export function overNetwork(world: World, handler: Handler): Handler {
  return async (request) => {
    if (!world.isOnline) throw new BrokenConnection({ isMidResponse: false });
    const { pathname } = new URL(request.url);
    const name = operationNameOf(pathname, await request.clone().text());
    if (name && world.seenOperations.size < MAX_SEEN_OPERATIONS) world.seenOperations.add(name);

    const fault = takeFault(world, pathname, name);
    if (!fault) return handler(request);
    switch (fault.kind) {
      case 'delay':
        await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
        return handler(request);
      case 'http-500':
        return new Response(fault.message, { status: 500 });
      case 'graphql-error':
        return Response.json({ data: null, errors: [{ message: fault.message }] });
      case 'drop-before':
      case 'drop-after':
        if (fault.kind === 'drop-after') await handler(request);
        // A browser silently resends a request whose keep-alive connection closes before any header,
        // so the app would never see the fault.
        throw new BrokenConnection({ isMidResponse: true });
      case 'no-response':
        await handler(request);
        return new Promise<never>(() => {});
      case 'empty':
        request.headers.delete('accept-encoding');
        return emptied(await handler(request));
    }
  };
}
