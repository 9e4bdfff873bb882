import {
  selectCurrentAssortment,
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

/** What the customer has chosen since the last paid order, also before the app was closed. */
export async function findPurchase(state: RootState): Promise<Purchase> {
  const owner = ownerOf(state);
  const isPlus = selectIsTovuPlusModeSelected(state);
  // The stored one is older if the phone's storage is full, and missing after a sign-out.
  const known = [selectPurchase(state), await AppStorage.getPurchase(isPlus)];
  return (
    known.find(
      (purchase) => purchase?.owner === owner && Object.keys(purchase.choices).length > 0,
    ) ?? { owner, isPlus, choices: {} }
  );
}
