import type { Coordinates } from '@/platform/device/locationTypes';
import { type ServingHubs, chooseAssortment, otherAssortment } from '@/state/hub/chooseAssortment';
import type { DeliveryAddress } from '@/state/hub/hubTypes';
import { AssortmentType, type HubState } from '@/state/schemaEnums.generated';
import type { Country } from '@/state/session/sessionSlice';
import {
  CheckoutHubDataByCoordinatesFromHubConfigDocument,
  CountriesFromHubConfigDocument,
  HubByCoordinatesFromHubConfigDocument,
  type HubByCoordinatesFromHubConfigQuery,
  HubDataByCoordinatesFromHubConfigDocument,
  type HubDataByCoordinatesFromHubConfigQuery,
  HubEtaByCoordinatesFromHubConfigDocument,
} from '../operations.generated';
import { runQuery } from './run';

/** The names by which the service knows the two assortments. */
export const assortmentHeader = (assortment?: AssortmentType) =>
  assortment === AssortmentType.Plus ? 'plus' : 'core';

/** Without an assortment, the client sends the selected one. */
const forAssortment = (assortment?: string) =>
  assortment ? { context: { headers: { 'X-ASSORTMENT-TYPE': assortment } } } : {};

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

interface AnyHub {
  id: string;
  state: HubState;
}

/** Null where no hub serves the address. A response that says neither counts as a failed request. */
function readHub<Hub extends AnyHub>(
  data: { hubByCoordinates?: Hub | null } | undefined,
): Hub | null {
  const hub = data?.hubByCoordinates;
  // Without its state, an open hub would be shown as closed.
  if (hub === null || (typeof hub?.id === 'string' && hub.state)) return hub;
  throw new Error('The response has no hub');
}

type HubLookup<Hub> = () => Promise<{ data?: { hubByCoordinates?: Hub | null } }>;

/** Long enough for another server to answer, and short enough to wait for during the splash. */
const ASK_AGAIN_AFTER_MS = 1000;

/**
 * A hub that was there before is gone only after two empty responses in a row: a server can err once,
 * and an area can shrink for a moment.
 */
export async function askForHub<Hub extends AnyHub>(
  lookUp: HubLookup<Hub>,
  wasThere: boolean,
): Promise<Hub | null> {
  const hub = readHub((await lookUp()).data);
  if (hub || !wasThere) return hub;
  await new Promise((resolve) => setTimeout(resolve, ASK_AGAIN_AFTER_MS));
  return readHub((await lookUp()).data);
}

/** The hub to shop at, if one serves the address. */
interface FoundHub<Hub> {
  hubByCoordinates: Hub | null;
  /** The assortment that it was found for. */
  assortment: AssortmentType;
  /** Whether it was found only because the selected assortment has none there. */
  isOnlyOne: boolean;
}

/** Whether an assortment has served the address until now. Nothing is known of a new address. */
type WasServed = (assortment: AssortmentType) => boolean;

/** Asks for the other assortment's hub only where the selected one has none. */
async function findFor<Hub extends AnyHub>(
  selected: AssortmentType,
  lookUp: (header: string) => ReturnType<HubLookup<Hub>>,
  wasServed: WasServed = () => false,
): Promise<FoundHub<Hub>> {
  const hubs: ServingHubs<Hub> = {};
  for (const assortment of [selected, otherAssortment(selected)]) {
    const header = assortmentHeader(assortment);
    hubs[assortment] = await askForHub(() => lookUp(header), wasServed(assortment));
    if (hubs[assortment]) break;
  }
  const assortment = chooseAssortment(selected, hubs) ?? selected;
  const hubByCoordinates = hubs[assortment] ?? null;
  return { hubByCoordinates, assortment, isOnlyOne: assortment !== selected };
}

type Served<Query extends { hubByCoordinates?: unknown }> = FoundHub<
  NonNullable<Query['hubByCoordinates']>
>;
export type HubData = Served<HubDataByCoordinatesFromHubConfigQuery>;

/** The hub for an address, with all that a move to it needs. */
export const findHub = (
  { lat, lng }: DeliveryAddress,
  selected: AssortmentType,
  wasServed?: WasServed,
): Promise<HubData> =>
  findFor(
    selected,
    (header) =>
      fetchHubDataByCoordinatesFromHubConfig(String(lat ?? ''), String(lng ?? ''), header),
    wasServed,
  );

/** The hub for a point of the map. */
export const findHubAt = (
  { latitude, longitude }: Coordinates,
  selected: AssortmentType,
): Promise<Served<HubByCoordinatesFromHubConfigQuery>> =>
  findFor(selected, (header) =>
    fetchHubByCoordinatesFromHubConfig2(String(latitude), String(longitude), header),
  );

export const fetchCheckoutHubDataByCoordinatesFromHubConfig = (lat: string, lng: string) =>
  runQuery(CheckoutHubDataByCoordinatesFromHubConfigDocument, { lat, lng });

export async function fetchCountriesFromHubConfig(): Promise<Country[]> {
  const { data } = await runQuery(CountriesFromHubConfigDocument, {});
  return (data?.countries ?? []).map((country) => ({
    name: country?.name ?? '',
    isoCode: country?.isoCode ?? '',
    dialCode: country?.dialCode ?? '',
    flag: country?.flag ?? '',
  }));
}
