import type { DeliveryAddress } from '@/state/hub/hubTypes';

const join = (parts: (string | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator);

/** An address on one line, with the flat behind the street: a long line is cut off at its end. */
export function addressLine(address: DeliveryAddress): string {
  const { route, street, aptNumber, neighborhood, city, formattedAddress } = address;
  if (!route || !aptNumber) return join([formattedAddress, aptNumber], ', ');
  return join([join([route, street, aptNumber], ', '), join([neighborhood, city], ', ')], ' - ');
}

/**
 * An address to be shown among `others`: where one of them reads the same, as a flat in the next tower
 * does, the instructions tell them apart.
 */
export function tellApart(
  address: DeliveryAddress,
  others: DeliveryAddress[] = [],
): DeliveryAddress {
  // The address in use has the city of its hub, unlike its saved copy.
  const line = addressLine(others.find(({ id }) => id === address.id) ?? address);
  const hasTwin = others.some(
    ({ id, ...other }) => id !== address.id && addressLine(other) === line,
  );
  const { aptNumber, deliveryInstructions } = address;
  return hasTwin
    ? { ...address, aptNumber: join([aptNumber, deliveryInstructions], ', ') }
    : address;
}
