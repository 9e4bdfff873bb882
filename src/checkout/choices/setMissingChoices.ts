import { fetchGetOrder } from '@/api/services/order';
import { DeliveryType, DiscountType } from '@/state/schemaEnums.generated';
import {
  sendDocument,
  sendFreeDelivery,
  sendInstantDelivery,
  sendNoFreeDelivery,
  sendNoPoints,
  sendPoints,
  sendSlot,
  sendTip,
  sendWalletUse,
} from '../order/orderRequests';
import { isRefusal } from '../order/orderResponses';
import { getDiscountValue } from '../order/orderRules';
import type { ChoiceName, Choices, OrderFields, OrderResponse } from '../state/checkoutRecords';
import { describeMissingChoices } from './choiceMessages';
import { missingChoices } from './missingChoices';

const requests: {
  [Name in ChoiceName]: (
    order: OrderFields,
    chosen: NonNullable<Choices[Name]>,
  ) => Promise<OrderResponse>;
} = {
  delivery: ({ id }, chosen) =>
    chosen === DeliveryType.Instant ? sendInstantDelivery(id) : sendSlot(id, chosen),
  document: ({ id }, document) => sendDocument(id, document),
  usesFreeDelivery: ({ id }, isUsed) => (isUsed ? sendFreeDelivery : sendNoFreeDelivery)(id),
  tip: ({ id }, tip) => sendTip(id, tip),
  usesPoints: ({ id, totalAvailableUnits }, isUsed) =>
    isUsed
      ? sendPoints(id, Number(getDiscountValue(totalAvailableUnits, DiscountType.Points)))
      : sendNoPoints(id),
  usesWallet: ({ id }, isUsed) => sendWalletUse(id, isUsed),
};

/**
 * Resolves to the order as it is after at most two tries: the server may have refused, or responded
 * with an odd order. Rejects without a response.
 */
async function setChoice(name: ChoiceName, choices: Choices, order: OrderFields) {
  const isMissing = (current: OrderFields) => missingChoices(choices, current).includes(name);
  const send = (current: OrderFields) =>
    requests[name](current, choices[name] as never).then(
      ({ order: changed }) => changed ?? current,
      (error: unknown) => {
        if (isRefusal(error)) return current;
        throw error;
      },
    );
  const changed = await send(order);
  if (!isMissing(changed)) return changed;
  // What the customer owns may have changed, such as points that were spent on another phone.
  const { data } = await fetchGetOrder(order.id);
  const latest = data?.order ?? changed;
  return isMissing(latest) ? send(latest) : latest;
}

interface Outcome {
  order: OrderFields;
  /** What the order cannot have, as undefined. */
  gone: Choices;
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
  const refused: ChoiceName[] = [];
  for (const name of missingChoices(choices, order)) {
    const changed = await setChoice(name, choices, current).catch(() => undefined);
    // The next request would only make the customer wait as long again.
    if (!changed) break;
    current = changed;
    if (missingChoices(choices, current).includes(name)) refused.push(name);
  }
  const gone = refused.filter((name) => name !== 'delivery' || !canReschedule);
  const unset = missingChoices(choices, current).filter((name) => !refused.includes(name));
  return {
    order: current,
    gone: Object.fromEntries(gone.map((name) => [name, undefined])),
    notice: describeMissingChoices({ isSlotLost: gone.length < refused.length, gone, unset }),
  };
}
