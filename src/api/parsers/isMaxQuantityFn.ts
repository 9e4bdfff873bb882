/** Whether a cart holds all it may of a product; a maximum of 0 is none. */
export const isMaxQuantityFn = (maximum?: number | null, count = 0): boolean =>
  Boolean(maximum) && count >= Number(maximum);
