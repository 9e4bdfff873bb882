/** Appends a query parameter to a URL. */
export const withQuery = (address: string, query: string): string =>
  address + (address.includes('?') ? '&' : '?') + query;

/** The URL of a picture's WebP version. */
export const convertToWebp = (address: string): string => withQuery(address, 'format=webp');
