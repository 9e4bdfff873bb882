/** Where the development back end answers: in the browser, the address that served the page. */
export const SERVER_ORIGIN: string = globalThis.location?.origin?.startsWith('http')
  ? globalThis.location.origin
  : 'http://localhost:4000';
