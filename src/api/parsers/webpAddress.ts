/** Asks the content service for a picture in webp form. */
export const convertToWebp = (address: string): string =>
  `${address}${address.includes('?') ? '&' : '?'}format=webp`;
