import { createApp } from '../http/createApp.ts';
import type { World } from '../world/world.ts';

interface GraphqlResponse {
  // oxlint-disable-next-line typescript/no-explicit-any -- the shape depends on each test's query
  data?: any;
  errors?: { message: string }[];
}

/** Returns a function that sends GraphQL requests to `world`, signed in as `personId` if given. */
export function createAsk(world: World, personId?: string, assortment = 'core') {
  const app = createApp(world);
  const headers: Record<string, string> = {
    'content-type': 'application/json',
    'x-assortment-type': assortment,
  };
  if (personId) {
    headers.authorization = `token of ${personId}`;
    world.sessions.set(headers.authorization, { personId, endsAt: Infinity });
  }
  return async (query: string, variables: object = {}): Promise<GraphqlResponse> => {
    const body = JSON.stringify({ query, variables });
    const request = new Request('http://localhost/graphql', { method: 'POST', headers, body });
    return (await (await app(request)).json()) as GraphqlResponse;
  };
}
