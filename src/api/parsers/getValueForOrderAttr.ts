/**
 * Finds the first attribute of a given name and trims its value, if any.
 */
interface OrderAttribute {
  name?: string | null;
  value?: string | null;
}

export const getValueForOrderAttr = (
  name: string,
  attributes?: readonly (OrderAttribute | null)[] | null,
): string | undefined => attributes?.find((attribute) => attribute?.name === name)?.value?.trim();
