import type { SetChoicesMutationVariables } from '@/api/operations.generated';
import { fetchGetOrder, mutateSetChoices } from '@/api/services/order';
import { currentIntl } from '@/i18n/currentIntl';
import { DeliveryType, DiscountType } from '@/state/schemaEnums.generated';
import { entityTypeOf, getDiscountValue } from '../order/orderRules';
import type { ChoiceName, Choices, OrderFields } from '../state/checkoutRecords';
import { describeMissingChoices } from './choiceMessages';
import { missingChoices } from './missingChoices';

const variablesFor: {
  [Name in ChoiceName]: (
    chosen: NonNullable<Choices[Name]>,
    order: OrderFields,
  ) => Omit<SetChoicesMutationVariables, 'orderId'>;
} = {
  delivery: (chosen) =>
    chosen === DeliveryType.Instant ? { isInstant: true } : { isScheduled: true, ...chosen },
  document: ({ documentType, documentNumber }) => ({
    hasDocument: true,
    entityType: entityTypeOf(documentType),
    idType: documentType,
    identificationData: documentNumber,
  }),
  usesFreeDelivery: (isUsed) => ({ addsFreeDelivery: isUsed, removesFreeDelivery: !isUsed }),
  tip: ({ tipAmount, tipPercentage }) => ({ hasTip: true, tipAmount, tipOption: tipPercentage }),
  usesPoints: (isUsed, { totalAvailableUnits }) =>
    isUsed
      ? {
          addsPoints: true,
          points: Number(getDiscountValue(totalAvailableUnits, DiscountType.Points)),
        }
      : { removesPoints: true },
  usesWallet: (isUsed) => ({ changesWallet: true, useRefundWallet: isUsed }),
};

/** One request for all, so that the customer waits no longer for five choices than for one. */
async function sendMissing(choices: Choices, order: OrderFields): Promise<OrderFields> {
  const variables = missingChoices(choices, order).map((name) =>
    variablesFor[name](choices[name] as never, order),
  );
  return (await mutateSetChoices(Object.assign({ orderId: order.id }, ...variables))) ?? order;
}

interface Outcome {
  order: OrderFields;
  /** Each choice that the order cannot have, as undefined, to replace what was chosen. */
  gone: Choices;
  /** The customer has to choose another delivery time. */
  isSlotLost: boolean;
  notice?: string;
}

/**
 * Gives an order what the customer has chosen for this purchase, and says what is missing. With
 * `canReschedule`, a lost delivery time is not given up: the customer has to choose another.
 */
export async function setMissingChoices(
  choices: Choices,
  order: OrderFields,
  canReschedule: boolean,
): Promise<Outcome> {
  let current = order;
  let hasFailed = false;
  const isMissing = () => missingChoices(choices, current).length > 0;
  try {
    if (isMissing()) current = await sendMissing(choices, current);
    if (isMissing()) {
      // What the customer owns may have changed, such as points that were spent on another phone.
      current = (await fetchGetOrder(order.id)).data?.order ?? current;
      if (isMissing()) current = await sendMissing(choices, current);
    }
  } catch {
    // The server may have set them or not, so none counts as refused.
    hasFailed = true;
  }
  const missing = missingChoices(choices, current);
  const refused = hasFailed ? [] : missing;
  const gone = refused.filter((name) => name !== 'delivery' || !canReschedule);
  const isSlotLost = gone.length < refused.length;
  return {
    order: current,
    gone: Object.fromEntries(gone.map((name) => [name, undefined])),
    isSlotLost,
    notice: describeMissingChoices(currentIntl, {
      isSlotLost,
      gone,
      unset: hasFailed ? missing : [],
    }),
  };
}
