import { idValidationsByType } from '@/lib/validators/documents';
import type { DiscountType, IdType } from '@/state/schemaEnums.generated';
import { CheckoutValidationErrors, type OrderFields } from '../state/checkoutRecords';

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

/** What the customer agrees to by confirming an order. */
export const termsOf = (order?: OrderFields | null) => ({
  totalPrice: order?.totalPrice,
  unitCount: order?.products?.reduce((sum, line) => sum + (line?.quantity ?? 0), 0),
  slotId: order?.deliveryProperties?.scheduledDeliverySlot?.slotId,
});
export type OrderTerms = ReturnType<typeof termsOf>;

const isChangeReported = (order?: OrderFields | null) =>
  Boolean(order?.lastStatus || getErrorForInvalidCoupon(order));

/**
 * The server reports a change once. When that response is lost, the retry looks clean, and only a
 * comparison with the order that the customer confirmed shows the lost slot or the lost units.
 */
export function getErrorForUnreportedChange(confirmed: OrderTerms, validated?: OrderFields | null) {
  const { slotId, unitCount } = termsOf(validated);
  if (confirmed.slotId && !slotId) return CheckoutValidationErrors.SLOT_UNAVAILABLE;
  return !isChangeReported(validated) && confirmed.unitCount !== unitCount
    ? CheckoutValidationErrors.INVENTORY_UPDATED
    : undefined;
}

/** A tip, slot or discount whose response was lost is on the server's order, but was not shown. */
export function hasUnseenChange(confirmed: OrderTerms, validated?: OrderFields | null): boolean {
  const { slotId, totalPrice } = termsOf(validated);
  if (confirmed.slotId !== slotId) return true;
  return !isChangeReported(validated) && confirmed.totalPrice !== totalPrice;
}

export const UNSEEN_CHANGE_MESSAGE = 'The order differs from the one that was confirmed';

export const VALIDATION_FAILED_MESSAGE = 'Checkout Validation Failed';

export function throwValidationFailedError(): never {
  throw new Error(VALIDATION_FAILED_MESSAGE);
}

export function getFormattedAddress(address?: Partial<OrderFields['shippingAddress']>): string {
  const { address1, address2, city, country, zip } = address ?? {};
  return [address1, address2, city, country, zip].filter(Boolean).join(', ');
}

export const isAgeVerificationRequired = (products: Field<'products'>) =>
  products?.some((product) =>
    product?.cmsMetadata?.age_verification_required?.toLowerCase().includes('yes'),
  );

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
