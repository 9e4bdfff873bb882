import type {
  DeliveryAddress,
  DeliveryConfiguration,
  HubConfiguration,
} from '@/state/hub/hubTypes';
import { LOG } from '@/state/log/logger';
import { AssortmentType, type HubState } from '@/state/schemaEnums.generated';
import type { Country } from '@/state/session/sessionSlice';
import {
  CheckoutHubDataByCoordinatesFromHubConfigDocument,
  CountriesFromHubConfigDocument,
  HubByCoordinatesFromHubConfigDocument,
  HubDataByCoordinatesFromHubConfigDocument,
  type HubDataByCoordinatesFromHubConfigQuery,
  HubDataVerificationFromHubConfigDocument,
  HubEtaByCoordinatesFromHubConfigDocument,
} from '../operations.generated';
import { runQuery } from './run';

/** The hub that serves a point; every field is undefined when none does. */
export interface HubLookupResult {
  id?: string;
  state?: HubState;
  deliveryConfiguration?: DeliveryConfiguration;
  timeZone?: string;
  hubConfiguration?: HubConfiguration;
}

/** A failed lookup returns an object without keys, unlike a response without a hub. */
export const didHubLookupFail = (result: HubLookupResult): boolean => !('id' in result);

/** The names by which the service knows the two assortments. */
export const assortmentHeader = (assortment?: AssortmentType) =>
  assortment === AssortmentType.Plus ? 'plus' : 'core';

/** Without an assortment, the client sends the selected one. */
const forAssortment = (assortment?: string) =>
  assortment ? { context: { headers: { 'X-ASSORTMENT-TYPE': assortment } } } : {};

export async function fetchHubByCoordinatesFromHubConfig(
  latitude: string | number | undefined,
  longitude: string | number | undefined,
  assortment?: string,
): Promise<HubLookupResult> {
  try {
    const { data } = await runQuery(
      HubByCoordinatesFromHubConfigDocument,
      { lat: String(latitude), lng: String(longitude) },
      forAssortment(assortment),
    );
    const hub = data?.hubByCoordinates;
    return {
      id: hub?.id,
      state: hub?.state,
      deliveryConfiguration: hub?.deliveryConfiguration ?? undefined,
      timeZone: hub?.timeZone ?? undefined,
      hubConfiguration: hub?.hubConfiguration ?? undefined,
    };
  } catch (error) {
    LOG.warn(' -- [App Session Init] HubByCoordinates query failure. ', error);
    return {};
  }
}

/**
 * Bypasses the cache, which keys this query by coordinates only: the inactive assortment's hub would
 * overwrite the one that open screens show.
 */
export const fetchHubByCoordinatesFromHubConfig2 = (lat: string, lng: string, assortment: string) =>
  runQuery(HubByCoordinatesFromHubConfigDocument, { lat, lng }, forAssortment(assortment));

export const fetchHubEtaByCoordinatesFromHubConfig = (
  lat: string,
  lng: string,
  assortment: string,
) =>
  runQuery(
    HubEtaByCoordinatesFromHubConfigDocument,
    { lat, lng },
    { fetchPolicy: 'network-only', ...forAssortment(assortment) },
  );

export const fetchHubDataByCoordinatesFromHubConfig = (
  lat: string,
  lng: string,
  assortment?: string,
) => runQuery(HubDataByCoordinatesFromHubConfigDocument, { lat, lng }, forAssortment(assortment));

/** The hub that serves an address, if any, with the assortment that it was found for. */
export type HubData = HubDataByCoordinatesFromHubConfigQuery & { assortment: AssortmentType };

export async function findHub(
  { lat, lng }: DeliveryAddress,
  assortment: AssortmentType,
): Promise<HubData> {
  const { data } = await fetchHubDataByCoordinatesFromHubConfig(
    String(lat ?? ''),
    String(lng ?? ''),
    assortmentHeader(assortment),
  );
  return { hubByCoordinates: data?.hubByCoordinates ?? null, assortment };
}

export const fetchCheckoutHubDataByCoordinatesFromHubConfig = (lat: string, lng: string) =>
  runQuery(CheckoutHubDataByCoordinatesFromHubConfigDocument, { lat, lng });

/** The API address and currency of a hub's country; undefined when missing or on failure. */
export async function fetchHubDataVerificationFromHubConfig(
  hubId: string,
): Promise<{ apiUrl?: string; hubCurrencyCode?: string }> {
  try {
    const { data } = await runQuery(HubDataVerificationFromHubConfigDocument, { hubId });
    const country = data?.hubById?.countryConfiguration;
    return {
      apiUrl: country?.apiUrl || undefined,
      hubCurrencyCode: country?.currencyCode || undefined,
    };
  } catch (error) {
    LOG.warn(
      ' -- [App Session Init] HubDataVerification query failure. Skipping update for apiUrl & hubCurrencyCode',
      error,
    );
    return {};
  }
}

export async function fetchCountriesFromHubConfig(): Promise<Country[]> {
  const { data } = await runQuery(CountriesFromHubConfigDocument, {});
  return (data?.countries ?? []).map((country) => ({
    name: country?.name ?? '',
    isoCode: country?.isoCode ?? '',
    dialCode: country?.dialCode ?? '',
    flag: country?.flag ?? '',
  }));
}
