import type { DeliveryAddress } from '@/state/hub/hubTypes';

const join = (parts: (string | undefined)[], separator: string) =>
  parts.filter(Boolean).join(separator);

/** An address on one line, with the flat behind the street: a long line is cut off at its end. */
export function addressLine(address: DeliveryAddress): string {
  const { route, street, aptNumber, neighborhood, city, formattedAddress } = address;
  if (!route || !aptNumber) return join([formattedAddress, aptNumber], ', ');
  return join([join([route, street, aptNumber], ', '), join([neighborhood, city], ', ')], ' - ');
}
