import type { CountryCode } from '../world/shop.ts';
import type { World } from '../world/world.ts';

/** What every resolver is given. */
export interface ServerContext {
  world: World;
  request: Request;
}

/** The assortment that a request asks for; requests without the header mean the core one. */
export function assortmentOf({ request }: ServerContext): 'core' | 'plus' {
  return request.headers.get('x-assortment-type') === 'plus' ? 'plus' : 'core';
}

/** The request's origin, used to build the URLs of pictures and pages. */
export function originOf({ request }: ServerContext): string {
  return new URL(request.url).origin;
}

/** Each country has its own API address, which a hub's configuration gives to the app. */
export const API_PATHS: Record<CountryCode, string> = { BR: '/graphql', MX: '/mx/graphql' };

/** The country whose API is asked, for queries that name no hub. */
export function countryOf({ request }: ServerContext): CountryCode {
  return new URL(request.url).pathname === API_PATHS.MX ? 'MX' : 'BR';
}
