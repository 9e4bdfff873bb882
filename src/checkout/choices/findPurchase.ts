import { omit } from 'es-toolkit/object';
import {
  selectCurrentAssortment,
  selectDeliveryAddress,
  selectDeliveryAddressLatLng,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import type { RootState } from '@/state/rootState';
import { AppStorage } from '@/state/storage/storage';
import { selectUserId } from '@/state/user/userSelectors';
import type { Purchase } from '../state/checkoutRecords';
import { selectPurchase } from '../state/checkoutSelectors';

function ownerOf(state: RootState): string {
  const { lat, lng } = selectDeliveryAddressLatLng(state);
  return [selectUserId(state), selectCurrentAssortment(state), lat, lng].join();
}

function doorOf(state: RootState): string {
  const { aptNumber, deliveryInstructions } = selectDeliveryAddress(state);
  return [aptNumber, deliveryInstructions].map((text) => text?.trim() ?? '').join('\n');
}

/**
 * What the customer has chosen since the last paid order, also before the app was closed. What they
 * typed for the rider is only for the door that the address led to.
 */
export async function findPurchase(state: RootState): Promise<Purchase> {
  const owner = ownerOf(state);
  const door = doorOf(state);
  const isPlus = selectIsTovuPlusModeSelected(state);
  // The stored one is older if the phone's storage is full, and missing after a sign-out.
  const known = [selectPurchase(state), await AppStorage.getPurchase(isPlus)];
  const purchase = known.find(
    (stored) => stored?.owner === owner && Object.keys(stored.choices).length > 0,
  ) ?? { owner, door, isPlus, choices: {} };
  if (purchase.door === door) return purchase;
  return { ...purchase, door, choices: omit(purchase.choices, ['aptNumber', 'riderNotes']) };
}
