import type { SavedAddressFieldsFragment } from '@/api/operations.generated';
import type { HubData } from '@/api/services/hub';
import { otherAssortment } from '@/state/hub/chooseAssortment';
import type { HubStateUpdate } from '@/state/hub/hubSlice';
import type { DeliveryAddress } from '@/state/hub/hubTypes';

/** The label "Home", with which the form of a new address starts. */
export const PRESET_ADDRESS_LABEL_ID = '001';
/** The label "Other". */
export const DEFAULT_ADDRESS_LABEL_ID = '999';

/** An address as the app holds it, or as the server sends it. */
type AnyAddress = DeliveryAddress | SavedAddressFieldsFragment;

export const parseBaseAddress = (address: AnyAddress) => ({
  formattedAddress: address.formattedAddress || '',
  selectedAddress: address.selectedAddress || '',
  province: address.province || '',
  provinceCode: address.provinceCode || '',
  city: address.city || '',
  zip: address.zip || '',
  country: address.country || '',
  countryCode: address.countryCode || '',
  street: address.street || '',
  route: address.route || '',
  plusCode: address.plusCode || '',
  lat: address.lat || 0,
  lng: address.lng || 0,
});

/** What the phone keeps of a customer's address for a guest: the place, without their details. */
export const toPlace = (address: DeliveryAddress): DeliveryAddress => ({
  ...parseBaseAddress(address),
  neighborhood: address.neighborhood,
});

/** An address of the phone as the account takes it. */
export const parseAddressToSave = (address: DeliveryAddress) => ({
  baseAddress: parseBaseAddress(address),
  additionalAddressAttributes: {
    labelId: address.labelId || DEFAULT_ADDRESS_LABEL_ID,
    aptNumber: address.aptNumber,
    deliveryInstructions: address.deliveryInstructions,
    neighborhood: address.neighborhood,
  },
});

export const parseAddressToState = (saved: SavedAddressFieldsFragment): DeliveryAddress => ({
  ...parseBaseAddress(saved),
  id: saved.id || '',
  labelId: saved.labelId || '',
  aptNumber: saved.aptNumber || '',
  deliveryInstructions: saved.deliveryInstructions || '',
  neighborhood: saved.neighborhood || '',
  isActive: saved.isActive ?? undefined,
});

/** A saved address as the phone holds it: never without a label. */
export const normalizeSavedAddress = (saved: SavedAddressFieldsFragment): DeliveryAddress => ({
  ...parseAddressToState(saved),
  labelId: saved.labelId || DEFAULT_ADDRESS_LABEL_ID,
});

/**
 * The update that makes the hub of `hubData` deliver to the address. Where it is the only one, its
 * assortment becomes the current one, and the customer's choice is awaited.
 */
export function toHubState(
  { hubByCoordinates: hub, assortment, isOnlyOne }: HubData,
  deliveryAddress: DeliveryAddress,
): HubStateUpdate & { deliveryAddress: DeliveryAddress } {
  return {
    ...(isOnlyOne
      ? {
          currentAssortment: assortment,
          awaitedAssortment: otherAssortment(assortment),
          inactiveHub: { hubId: '' },
        }
      : { assortment }),
    hubId: hub?.id,
    hubState: hub?.state,
    timeZone: hub?.timeZone,
    hubCurrencyCode: hub?.countryConfiguration?.currencyCode,
    apiUrl: hub?.countryConfiguration?.apiUrl,
    deliveryConfiguration: hub?.deliveryConfiguration,
    hubConfiguration: hub?.hubConfiguration,
    deliveryAddress,
  };
}

/** `toHubState` for an address that the customer confirmed: active, in the hub's city and country. */
export function toConfirmedHubState(hubData: HubData, address: DeliveryAddress) {
  const hubAddress = hubData.hubByCoordinates?.fullAddress;
  return toHubState(hubData, {
    ...address,
    city: hubAddress?.city ?? undefined,
    country: hubAddress?.countryName ?? undefined,
    isActive: true,
  });
}
