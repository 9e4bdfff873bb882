import { validateAndParseJson } from '@/lib/json';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

const TEXT_FIELDS = [
  'labelId',
  'aptNumber',
  'deliveryInstructions',
  'formattedAddress',
  'selectedAddress',
  'province',
  'provinceCode',
  'city',
  'zip',
  'country',
  'countryCode',
  'street',
  'route',
  'plusCode',
  'neighborhood',
] as const satisfies (keyof DeliveryAddress)[];

/**
 * Decodes a list's address, known fields only; undefined unless it has a text and a position. It counts
 * as chosen: an order must not go to another one in its place. So it has no `id` either, which may be
 * that of another account: `chooseAddress` finds the customer's own copy without it.
 */
export function getAddressByShoppingList(text: string): DeliveryAddress | undefined {
  const record: Record<string, unknown> = Object(validateAndParseJson(text));
  const { lat, lng } = record;
  if (typeof lat !== 'number' || typeof lng !== 'number') return undefined;
  const address: DeliveryAddress = { lat, lng, isActive: true };
  for (const field of TEXT_FIELDS) {
    const value = record[field];
    if (typeof value === 'string') address[field] = value;
  }
  return address.formattedAddress ? address : undefined;
}
