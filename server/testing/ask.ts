import { createApp } from '../http/createApp.ts';
import type { World } from '../world/world.ts';

export interface Answer {
  // oxlint-disable-next-line typescript/no-explicit-any -- tests read what they have asked for
  data?: any;
  errors?: { message: string }[];
}

/** Sends GraphQL requests to a world as the app does; the token is that of a person, if any. */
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
  return async (query: string, variables: object = {}): Promise<Answer> => {
    const body = JSON.stringify({ query, variables });
    const request = new Request('http://localhost/graphql', { method: 'POST', headers, body });
    return (await (await app(request)).json()) as Answer;
  };
}
