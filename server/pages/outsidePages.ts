/*
 * Serves HTML under `/pages/` by using the rest of the path as a key into a table of bodies, built
 * once when the module loads. The buttons of the sign-up pages navigate to other keys of that
 * table, so a key and the path in its button must change together. One name bypasses the table,
 * because its page needs the world and the request.
 */
import type { World } from '../world/world.ts';
import { serveClickToPayPage } from './clickToPayPage.ts';
import { htmlPage } from './htmlPage.ts';

const notice = (text: string) =>
  `<img src="/panel/icon.svg" alt="" width="72" height="72" /><p>${text}</p>`;

/** `replace`, because an iframe's history entries would join those of the app around it. */
const signUp = (brand: string, endPath: string) => `<h1>Click to Pay with ${brand}</h1>
  <p>Register your card once, and pay without typing it again.</p>
  <button class="main" onclick="location.replace('${endPath}')">Register a test card</button>`;

const cardList = (brand: string) =>
  `<h1>Your cards</h1><p>Your ${brand} test card is registered.</p>`;

/** Stand-ins for the third-party pages that the app opens, as HTML by their path. */
const pages: Record<string, string> = {
  store: notice('The phone’s app store opens here, with the update.'),
  checkout: notice('The web checkout opens here.'),
  delivery: notice('The rider’s own page opens here.'),
  supertovu: notice('The web site’s page about SuperTovu opens here.'),
  'visa/click-to-pay': signUp('Visa', '/pages/visa/CardList'),
  'visa/CardList': cardList('Visa'),
  'mastercard/click-to-pay': signUp('Mastercard', '/pages/mastercard/profile/home'),
  'mastercard/profile/home': cardList('Mastercard'),
};

export function serveOutsidePage(world: World, request: Request): Response {
  // `/pages/visa/CardList` gives `visa/CardList`; a query string is not part of the pathname.
  const name = new URL(request.url).pathname.slice('/pages/'.length);
  if (name === 'click-to-pay') return serveClickToPayPage(world, request);
  // `hasOwn` keeps inherited names such as `constructor` from matching, so they get the 404.
  const body = Object.hasOwn(pages, name) && pages[name];
  return body ? htmlPage(body) : new Response('Not found', { status: 404 });
}
