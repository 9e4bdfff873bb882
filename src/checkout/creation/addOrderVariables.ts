import { getTopsortAttributes } from '@/analytics/locationAttributes';
import type { AddOrderMutationVariables } from '@/api/operations.generated';
import { selectCartLocations } from '@/cart/cartSelectors';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { APP_VERSION } from '@/platform/constants';
import { OS_NAME, OS_VERSION } from '@/platform/device/device';
import { attribution } from '@/platform/services/attribution';
import {
  selectDeliveryAddress,
  selectHubId,
  selectIsTovuPlusModeSelected,
} from '@/state/hub/hubSelectors';
import { LOG } from '@/state/log/logger';
import type { RootState } from '@/state/rootState';
import {
  selectAntiFraudSessionId,
  selectBundlesEnabled,
  selectInstallationIdentifier,
} from '@/state/session/sessionSelectors';
import { selectUser } from '@/state/user/userSelectors';
import type { HubRecord } from '../state/checkoutRecords';
import { type OrderCartItem, mapCreateOrderObjects } from './mapCreateOrderObjects';

/** Never rejects: an order is created without the id. */
export async function getAppsFlyerUID(): Promise<string | undefined> {
  try {
    const id = await attribution.getDeviceId();
    if (!id) LOG.warn('Unable to fetch AppsFlyer UID');
    return id;
  } catch (error) {
    LOG.warn(`Unable to fetch AppsFlyer UID: ${String(error)}`);
    return undefined;
  }
}

async function getTrackingDeviceDetails(state: RootState) {
  const topsort = getTopsortAttributes(selectCartLocations(state));
  return {
    installationId: selectInstallationIdentifier(state),
    topsortAuctionId: JSON.stringify(topsort['Topsort Auction ID']),
    topsortRank: JSON.stringify(topsort['Topsort Rank']),
    topsortResolvedBidId: JSON.stringify(topsort['Topsort Resolved Bid ID']),
    topsortSorting: JSON.stringify(topsort['Topsort Sorting']),
    deviceId: await getAppsFlyerUID(),
    os: OS_NAME,
    appVersion: APP_VERSION,
    osVersion: String(OS_VERSION),
    fraudDetectionSessionId: selectAntiFraudSessionId(state),
  };
}

export interface OrderSources {
  hub: HubRecord;
  cartItems: readonly OrderCartItem[];
  app: Parameters<typeof mapCreateOrderObjects>[4];
  isNativeCheckout: boolean;
}

export async function getAddOrderVariables(
  state: RootState,
  { hub, cartItems, app, isNativeCheckout }: OrderSources,
): Promise<AddOrderMutationVariables> {
  // The hub query is cached by coordinates, so its id may be that of the other assortment.
  const currentHub = { ...hub, id: selectHubId(state) };
  const address = selectDeliveryAddress(state);
  const objects = mapCreateOrderObjects(selectUser(state), currentHub, cartItems, address, app);
  return {
    ...objects,
    billingAddress: objects.shippingAddress,
    voucher: selectCartVoucher(state) || undefined,
    applyDefaultOptions: isNativeCheckout,
    features: {
      bundles: { enabled: selectBundlesEnabled(state) },
      tovuPlus: { setPlusAssortment: selectIsTovuPlusModeSelected(state) },
    },
    trackingDeviceDetails: await getTrackingDeviceDetails(state),
  };
}
