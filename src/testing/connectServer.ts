import { expect, onTestFinished, vi } from 'vitest';
import { graphqlClient } from '@/api/client/graphqlClient';
import { runCommand } from '../../server/control/createControlHandler.ts';
import { createApp } from '../../server/http/createApp.ts';
import { ordersWithLostChoices } from '../../server/world/lostChoices.ts';
import { ordersChargedTwice } from '../../server/world/orderLifecycle.ts';
import { createWorld } from '../../server/world/world.ts';

export interface Operation {
  name: string;
  variables: Record<string, unknown>;
  headers: Headers;
}

/** Stands in for the server on one operation; `forward` lets the real one respond after all. */
type Interceptor = (
  operation: Operation,
  forward: () => Promise<Response>,
) => Response | Promise<Response>;

const { setTimeout: setRealTimeout } = globalThis;
/** Longer than a response takes on a busy machine, unless the fake clock holds it back. */
const MAX_SERVICE_MS = 1000;

const whenAborted = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => {
    signal?.addEventListener('abort', () => reject(signal.reason));
  });

/** Connects the app to a newly seeded stand-in server until the test ends. */
export function connectServer() {
  const world = createWorld();
  const app = createApp(world);
  /** Every GraphQL operation that the app has sent, in order. */
  const operations: Operation[] = [];
  const interceptors = new Map<string, Interceptor>();
  let outage: (() => Promise<Response>) | undefined;
  let underWay: Promise<Response>[] = [];

  const send = async (url: string | URL, init: RequestInit) => {
    const forward = async () => {
      if (outage) return outage();
      const response = Promise.resolve(app(new Request(url, init)));
      underWay.push(response);
      return response;
    };
    if (!String(url).endsWith('/graphql')) return forward();
    const { operationName: name, variables = {} } = JSON.parse(init.body as string);
    const operation = { name, variables, headers: new Headers(init.headers) };
    operations.push(operation);
    const interceptor = interceptors.get(name) ?? interceptors.get('*');
    return interceptor ? interceptor(operation, forward) : forward();
  };
  vi.stubGlobal('fetch', (url: string | URL, init: RequestInit = {}) =>
    Promise.race([send(url, init), whenAborted(init.signal)]),
  );
  onTestFinished(async () => {
    expect(ordersChargedTwice(world)).toEqual([]);
    expect(ordersWithLostChoices(world)).toEqual([]);
    vi.unstubAllGlobals();
    localStorage.clear();
    await graphqlClient?.clearStore();
  });

  return {
    world,
    operations,
    /** Runs a command of `server/control`, such as "add-fault" or "advance-clock". */
    control: (command: string, input?: Record<string, unknown>) =>
      runCommand(world, command, input),
    /** Waits for the responses under way, which a fake clock would overtake on a busy machine. */
    catchUp: async () => {
      const responses = Promise.allSettled(underWay);
      underWay = [];
      await Promise.race([
        responses,
        new Promise((resolve) => setRealTimeout(resolve, MAX_SERVICE_MS)),
      ]);
    },
    /** The variables of each request for one operation. */
    variablesOf: (name: string) =>
      operations.filter((operation) => operation.name === name).map(({ variables }) => variables),
    /** For responses that the seeds cannot give; "*" is every operation. Returns the undo. */
    intercept: (name: string, interceptor: Interceptor) => {
      interceptors.set(name, interceptor);
      return () => void interceptors.delete(name);
    },
    /** Replaces every response, toggles and sign-in included; offline by default. Returns the undo. */
    interceptAll: (
      respond: typeof outage = () => Promise.reject(new TypeError('Failed to fetch')),
    ) => {
      outage = respond;
      return () => void (outage = undefined);
    },
  };
}
