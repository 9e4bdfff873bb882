/** The end of an order's identifier, by which customers and support name the order. */
export const getShortenedOrderId = (orderId: string, start?: number): string =>
  orderId.slice(start || -12);
