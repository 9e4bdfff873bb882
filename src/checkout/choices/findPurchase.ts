import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';
import { fetchGetSlots } from '@/api/services/order';
import { isOtherCartEmpty } from '@/cart/sync/storedCart';
import {
  selectDeliveryAddress,
  selectDeliveryAddressLatLng,
  selectHubCurrencyCode,
  selectHubId,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { DeliveryType } from '@/state/schemaEnums.generated';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import { isSlotAvailable } from '../order/orderRules';
import type { Choices, ChosenSlot, Purchase } from '../state/checkoutRecords';
import { selectPurchase } from '../state/checkoutSelectors';

const HOUR_MS = 3_600_000;
/** Customers who shop around midnight keep their choices. */
const MIN_LIFETIME_MS = 4 * HOUR_MS;

const ownerOf = (state: RootState): string =>
  [selectUserId(state), selectHubCurrencyCode(state)].join();

function doorOf(state: RootState): string {
  const { lat, lng } = selectDeliveryAddressLatLng(state);
  const { aptNumber, deliveryInstructions } = selectDeliveryAddress(state);
  const texts = [aptNumber, deliveryInstructions].map((text) => text?.trim() ?? '');
  return [lat, lng, ...texts].join('\n');
}

const isSlot = (delivery: Choices['delivery']): delivery is ChosenSlot =>
  delivery !== undefined && delivery !== DeliveryType.Instant;

/**
 * The earlier choices that still hold. They were meant for the day on which they were made, or for a delivery
 * time that is still to come. After that, only the flat number and the identity document stay.
 */
export function choicesOfToday({ choices, chosenAt = 0 }: Purchase, now: number): Choices {
  const { delivery } = choices;
  const isOfToday = new Date(chosenAt).toDateString() === new Date(now).toDateString();
  const isAhead = isSlot(delivery) && Date.parse(delivery.slotEnd ?? '') > now;
  if (isOfToday || isAhead || now - chosenAt < MIN_LIFETIME_MS) return choices;
  return pick(choices, ['aptNumber', 'document']);
}

/** The hub's own slot at the same time. Without one, the former hub's slot stays, and will be refused. */
async function findSlotAt(hubId: string, former: ChosenSlot): Promise<ChosenSlot> {
  const response = await fetchGetSlots(hubId).catch(() => undefined);
  const slot = response?.data?.slots?.find(
    (offered) => offered.begin_date === former.slotStart && isSlotAvailable(offered),
  );
  return slot?.id ? { ...former, slotId: slot.id } : former;
}

/** The customer's purchases whose units are in the open cart. Those from before a restart are in storage. */
async function findKnown(state: RootState): Promise<Purchase[]> {
  const isPlus = selectIsTovuPlusModeSelected(state);
  const [core, plus, isOtherEmpty] = await Promise.all([
    AppStorage.getPurchase(false),
    AppStorage.getPurchase(true),
    isOtherCartEmpty(isPlus),
  ]);
  // The state comes first, because the storage never has the identity document.
  return [selectPurchase(state), core, plus].filter(
    (known) =>
      known?.owner === ownerOf(state) &&
      Object.keys(known.choices).length > 0 &&
      (known.isPlus === isPlus || isOtherEmpty),
  ) as Purchase[];
}

/**
 * What the customer has chosen since the last paid order. When they have changed the address since, only the
 * flat number and the notes that they have typed for the former one are dropped.
 */
export async function findPurchase(state: RootState): Promise<Purchase> {
  const hubId = selectHubId(state);
  const door = doorOf(state);
  const isPlus = selectIsTovuPlusModeSelected(state);
  const [latest] = (await findKnown(state)).sort((a, b) => (b.chosenAt ?? 0) - (a.chosenAt ?? 0));
  const next: Purchase = { owner: ownerOf(state), hubId, door, isPlus, choices: {} };
  if (!latest) return next;
  const valid = choicesOfToday(latest, Date.now());
  const choices = latest.door === door ? valid : omit(valid, ['aptNumber', 'riderNotes']);
  const purchase = { ...next, chosenAt: latest.chosenAt, choices };
  const { delivery } = choices;
  if (latest.hubId === hubId || !isSlot(delivery)) return purchase;
  return { ...purchase, choices: { ...choices, delivery: await findSlotAt(hubId, delivery) } };
}
