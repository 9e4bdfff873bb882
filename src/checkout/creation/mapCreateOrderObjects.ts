import { buildSettings } from '@/platform/buildSettings';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import type { UserState } from '@/state/user/userSlice';
import type { HubRecord } from '../state/checkoutRecords';

export interface OrderCartItem {
  sku: string;
  name?: string;
  quantity: number;
  bundleId?: string;
}

export function mapCreateOrderObjects(
  { firstName, lastName, phoneNumber: phone }: UserState,
  hub: HubRecord,
  cartItems: readonly OrderCartItem[],
  address: DeliveryAddress,
  app?: { version?: string | null } | null,
) {
  const common = { firstName, lastName, phone, zip: address.zip, province: address.province };
  return {
    shippingAddress: {
      ...common,
      address1: address.formattedAddress ?? '',
      address2: '',
      apartmentNumber: address.aptNumber,
      city: address.city,
      provinceCode: address.provinceCode,
      country: address.country,
      countryCode: address.countryCode,
      company: buildSettings.APP_BRAND,
      latitude: address.lat?.toString(),
      longitude: address.lng?.toString(),
      street: address.route,
      streetNumber: address.street,
      neighbourhood: address.neighborhood,
    },
    hubAddress: {
      ...common,
      address1: hub.fullAddress?.line1 ?? '',
      address2: hub.fullAddress?.line2,
      apartmentNumber: '',
      city: hub.fullAddress?.city,
      provinceCode: hub.fullAddress?.provinceCode ?? '',
      country: hub.fullAddress?.countryName,
      countryCode: hub.fullAddress?.countryCode,
      company: 'WEMU',
      latitude: hub.coordinates?.lat?.toString(),
      longitude: hub.coordinates?.lng?.toString(),
    },
    order: {
      appVersion: app?.version,
      hubId: hub.id,
      currency: hub.countryConfiguration?.currencyCode,
    },
    products: cartItems.map(({ sku, name, quantity, bundleId }) => ({
      giftCard: false,
      quantity,
      sku,
      properties: [],
      name,
      bundleId,
    })),
    test: false,
  };
}
