import type { World } from './world.ts';

/** What every resolver is given. */
export interface ServerContext {
  world: World;
  request: Request;
}

/** The assortment that a request asks for; requests without the header mean the core one. */
export function assortmentOf({ request }: ServerContext): 'core' | 'plus' {
  return request.headers.get('x-assortment-type') === 'plus' ? 'plus' : 'core';
}
