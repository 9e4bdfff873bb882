/** Adds to the query of an address, or begins one. */
export const withQuery = (address: string, query: string): string =>
  address + (address.includes('?') ? '&' : '?') + query;

/** Asks the content service for a picture in webp form. */
export const convertToWebp = (address: string): string => withQuery(address, 'format=webp');
