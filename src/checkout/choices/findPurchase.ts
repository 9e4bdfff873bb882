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

/** Two flats of one house have the same coordinates. */
function doorOf(state: RootState): string {
  const { aptNumber = '', deliveryInstructions = '' } = selectDeliveryAddress(state);
  return [aptNumber, deliveryInstructions].join();
}

/** What the customer has chosen since the last paid order, also before the app was closed. */
export async function findPurchase(state: RootState): Promise<Purchase> {
  const owner = ownerOf(state);
  const door = doorOf(state);
  const isPlus = selectIsTovuPlusModeSelected(state);
  // The stored one is older if the phone's storage is full, and missing after a sign-out.
  const known = [selectPurchase(state), await AppStorage.getPurchase(isPlus)];
  const purchase = known.find(
    (candidate) => candidate?.owner === owner && Object.keys(candidate.choices).length > 0,
  );
  if (!purchase) return { owner, door, isPlus, choices: {} };
  const { choices } = purchase;
  const isSameDoor = purchase.door === door;
  return {
    ...purchase,
    door,
    choices: isSameDoor ? choices : omit(choices, ['aptNumber', 'riderNotes']),
  };
}
