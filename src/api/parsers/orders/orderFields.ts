/** The end of an order's identifier, by which customers and support name the order. */
export const getShortenedOrderId = (orderId: string, start?: number): string =>
  orderId.slice(start || -12);

interface OrderAttribute {
  name?: string | null;
  value?: string | null;
}

export const getValueForOrderAttr = (
  name: string,
  attributes?: readonly (OrderAttribute | null)[] | null,
): string | undefined => attributes?.find((attribute) => attribute?.name === name)?.value?.trim();

/** Whether there is an amount to show or to charge; amounts arrive as numbers or decimal texts. */
export const isNonZeroValue = (value?: number | string | null): boolean => Number(value) > 0;
