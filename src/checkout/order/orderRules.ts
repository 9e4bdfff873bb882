import { getValueForOrderAttr } from '@/api/parsers/orders/orderFields';
import { isEqual } from '@/lib/keepUnchanged';
import { idValidationsByType } from '@/lib/validators/documents';
import { type DiscountType, EntityType, IdType } from '@/state/schemaEnums.generated';
import { CheckoutError } from '../state/checkoutError';
import {
  CheckoutValidationErrors,
  type DeliverySlot,
  type OrderFields,
  type OrderResponse,
} from '../state/checkoutRecords';

/** What the server writes into a validation's `status`, and the order's last status and message. */
export const OrderValidationMessages = {
  INVENTORY_CHANGED: 'INVENTORY_CHANGED',
  ITEMS_ARE_UPDATED: 'Your order has been updated',
  ITEMS_ARE_NOT_AVAILABLE: "None of the items you've selected are currently available",
  SLOT_UNAVAILABLE: 'SLOT_UNAVAILABLE',
} as const;

type Field<Name extends keyof OrderFields> = OrderFields[Name] | undefined;

export function getErrorForInventoryChange(order?: Partial<OrderFields> | null) {
  if (order?.lastStatus !== OrderValidationMessages.INVENTORY_CHANGED) return undefined;
  if (order.lastMessage?.includes(OrderValidationMessages.ITEMS_ARE_UPDATED)) {
    return CheckoutValidationErrors.INVENTORY_UPDATED;
  }
  if (order.lastMessage?.includes(OrderValidationMessages.ITEMS_ARE_NOT_AVAILABLE)) {
    return CheckoutValidationErrors.INVENTORY_NOT_AVAILABLE;
  }
  return undefined;
}

export const getErrorForInvalidCoupon = (order?: OrderFields | null) =>
  order?.messages?.some((message) => message?.key === 'INVALID_COUPON')
    ? CheckoutValidationErrors.INVALID_COUPON
    : undefined;

export const getErrorForUnavailableSlot = (status?: string | null) =>
  status === OrderValidationMessages.SLOT_UNAVAILABLE
    ? CheckoutValidationErrors.SLOT_UNAVAILABLE
    : undefined;

export const isSlotAvailable = ({ available, remaining }: DeliverySlot): boolean =>
  Boolean(available) && (remaining ?? 0) > 0;

/** What the customer agrees to by confirming an order. */
export const termsOf = (order?: OrderFields | null) => ({
  totalPrice: order?.totalPrice,
  /** Less than the total by the credit that the order uses. */
  cashPayment: order?.cashPayment,
  /** When a price or the delivery fee rises, the order may use more points and keep its total. */
  points: order?.pointsDiscountUnits,
  unitCount: order?.products?.reduce((sum, line) => sum + (line?.quantity ?? 0), 0),
  voucher: order?.voucher || undefined,
  slotId: order?.deliveryProperties?.scheduledDeliverySlot?.slotId,
  /** The delivery notes as the server has saved them. The customer sees no other attribute of the order. */
  notes: ['apartmentsNumber', 'riderNotes'].map((name) =>
    getValueForOrderAttr(name, order?.attributes),
  ),
});
export type OrderTerms = ReturnType<typeof termsOf>;

/**
 * The server reports a change of stock or slot once. When that response is lost, the retry looks
 * clean, and only a comparison with the order that the customer confirmed shows what is missing.
 */
export function getErrorsForLosses(
  confirmed: OrderTerms,
  { order, status }: OrderResponse,
): (CheckoutValidationErrors | undefined)[] {
  const { slotId, unitCount } = termsOf(order);
  const { INVENTORY_UPDATED, SLOT_UNAVAILABLE } = CheckoutValidationErrors;
  return [
    getErrorForInventoryChange(order) ??
      (confirmed.unitCount === unitCount ? undefined : INVENTORY_UPDATED),
    getErrorForUnavailableSlot(status) ??
      (confirmed.slotId && !slotId ? SLOT_UNAVAILABLE : undefined),
  ];
}

/** Credit, coupon, tip or slot may have changed on the server, and the customer has not seen it. */
export function requireSameTerms(confirmed: OrderTerms, order?: OrderFields | null): void {
  if (!isEqual(confirmed, termsOf(order))) throw new CheckoutError('orderChanged');
}

/** One line. An address from the search has the city, postcode and country in `address1` already. */
export function getFormattedAddress(address?: Partial<OrderFields['shippingAddress']>): string {
  const { address1, address2, city, country, zip } = address ?? {};
  const named = address1?.split(/, | - /) ?? [];
  const others = [address2, city, country, zip].filter((part) => part && !named.includes(part));
  return [address1, ...others].filter(Boolean).join(', ');
}

export const isAgeVerificationRequired = (products: Field<'products'>) =>
  products?.some((product) =>
    product?.cmsMetadata?.age_verification_required?.toLowerCase().includes('yes'),
  );

export const entityTypeOf = (documentType: IdType): EntityType =>
  documentType === IdType.Nit ? EntityType.Company : EntityType.Person;

export function isTaxDetailsValid(taxDetails: Field<'taxDetails'>): boolean {
  const documentNumber = taxDetails?.identificationData?.trim();
  if (!taxDetails?.entityType || !taxDetails.idType || !documentNumber) return false;
  return idValidationsByType[taxDetails.idType as IdType]?.(documentNumber) ?? false;
}

const findUnits = (units: Field<'totalAvailableUnits'>, type: DiscountType) =>
  units?.find((entry) => entry?.type === type);

export const getDiscountValue = (units: Field<'totalAvailableUnits'>, type: DiscountType) =>
  findUnits(units, type)?.value ?? '';

export const getConversionFactor = (units: Field<'totalAvailableUnits'>, type: DiscountType) =>
  findUnits(units, type)?.typeUnitToCurrencyConversionFactor ?? undefined;
