/** The development server: in the browser, the page's own origin. */
export const SERVER_ORIGIN: string = globalThis.location?.origin?.startsWith('http')
  ? globalThis.location.origin
  : 'http://localhost:4000';
