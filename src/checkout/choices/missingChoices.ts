import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { DeliveryType } from '@/state/schemaEnums.generated';
import type { ChoiceName, Choices, OrderFields } from '../state/checkoutRecords';

type Chosen<Name extends ChoiceName> = NonNullable<Choices[Name]>;

type Amount = string | number | null | undefined;

const isUsedAsChosen = (isChosen: boolean, used: Amount, leftToPay: Amount) =>
  // With nothing left to pay, the order uses no more credit.
  isChosen ? isNonZeroValue(used) || !isNonZeroValue(leftToPay) : !isNonZeroValue(used);

const twoDecimals = (amount: Amount) => Number(amount).toFixed(2);
const lettersAndDigits = (text?: string | null) => text?.replace(/[^a-z\d]/gi, '');

/** Whether an order has each choice. The checkout's notice names missing ones in the same sequence. */
const isOnOrder: {
  [Name in ChoiceName]-?: (chosen: Chosen<Name>, order: OrderFields) => boolean;
} = {
  delivery: (chosen, { deliveryProperties }) =>
    chosen === DeliveryType.Instant
      ? deliveryProperties?.deliveryType !== DeliveryType.Scheduled
      : deliveryProperties?.scheduledDeliverySlot?.slotId === chosen.slotId,
  document: ({ documentNumber }, { enableIdentificationInfo, taxDetails }) =>
    !enableIdentificationInfo ||
    lettersAndDigits(taxDetails?.identificationData) === lettersAndDigits(documentNumber),
  usesFreeDelivery: (isChosen, { deliveryProperties }) =>
    Boolean(deliveryProperties?.freeDeliveryTokenUsed) === isChosen ||
    // The delivery costs nothing anyway.
    (isChosen && !isNonZeroValue(deliveryProperties?.deliveryFeeValue)),
  tip: ({ tipAmount, tipPercentage }, { tip, tipOptions }) => {
    const option = tipOptions?.find((offered) => offered?.percentage === Number(tipPercentage));
    const noTip = Number(tipPercentage) === 0 ? 0 : undefined;
    return twoDecimals(tip ?? 0) === twoDecimals(tipAmount ?? option?.amount ?? noTip);
  },
  usesPoints: (isChosen, { pointsDiscountUnits, totalPrice }) =>
    isUsedAsChosen(isChosen, pointsDiscountUnits, totalPrice),
  usesWallet: (isChosen, { refundWalletPayment, cashPayment }) =>
    isUsedAsChosen(isChosen, refundWalletPayment, cashPayment),
};

/** What the customer has chosen and this order lacks. */
export const missingChoices = (choices: Choices, order?: OrderFields): ChoiceName[] =>
  (Object.keys(isOnOrder) as ChoiceName[]).filter(
    (name) =>
      order && choices[name] !== undefined && !isOnOrder[name](choices[name] as never, order),
  );
