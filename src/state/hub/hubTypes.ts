import type { AssortmentType, HubState } from '../schemaEnums.generated';

/** Where to deliver. It is always replaced whole; one without `lat` and `lng` has no position. */
export type DeliveryAddress = Partial<{
  /** In the signed-in customer's account; a guest's address has none. */
  id: string;
  labelId: string;
  aptNumber: string;
  deliveryInstructions: string;
  /** Chosen by the customer; absent from a mere place to shop from, which a sign-out leaves. */
  isActive: boolean;
  formattedAddress: string;
  /** The search suggestion that the customer picked; shown in preference to the full address. */
  selectedAddress: string;
  province: string;
  provinceCode: string;
  city: string;
  zip: string;
  country: string;
  countryCode: string;
  /** The house number. */
  street: string;
  /** The name of the street. */
  route: string;
  plusCode: string;
  lat: number;
  lng: number;
  neighborhood: string;
}>;

/** Delivery fees in currency units, as the hub-configuration service sends them. */
export interface DeliveryConfiguration {
  name?: string | null;
  /** The fee below the first threshold. */
  value?: number | null;
  /** Order values from which another fee applies, separated by commas. */
  movDeliveryIntervals?: string | null;
  /** The fees from those order values on, separated by commas. */
  aboveMOVIntervals?: string | null;
  freeDeliveryTokenEnabled?: boolean | null;
  freeDeliveryTokenName?: string | null;
}

/** The service sends more settings than these; they are kept with the record. */
export interface HubConfiguration {
  appVersionMobileVerification?: string | null;
  deliveryAreaName?: string | null;
  allowIncompleteAddress?: boolean | null;
}

/** Times of day as "HH:mm". */
export interface OpeningHours {
  open: string;
  close: string;
}

/** When the hub opens and how long a delivery takes now. */
export interface HubEta {
  id?: string | null;
  weekHours?: Partial<
    Record<'Su' | 'M' | 'T' | 'W' | 'Th' | 'F' | 'Sa', OpeningHours[] | null>
  > | null;
  eta?: {
    mins?: number | null;
    type?: string | null;
    comment?: string | null;
    icon?: string | null;
    secondIcon?: string | null;
  } | null;
  nextOpenTime?: { day?: string | null; time?: string | null } | null;
  state?: HubState | null;
}

/** The hub of the assortment that is not selected. */
export interface InactiveHub {
  /** Undefined while unknown; empty where no hub of that assortment serves the address. */
  hubId?: string;
  deliveryConfiguration?: DeliveryConfiguration;
  timeZone?: string;
}

/** The part of the hub state that is persisted across restarts. */
export interface AppData {
  hubId: string;
  apiUrl: string;
  hubCurrencyCode: string;
  deliveryAddress: DeliveryAddress;
  inactiveHub: InactiveHub;
  timeZone?: string;
  currentAssortment: AssortmentType;
  /** Only while the customer's choice does not deliver; older versions never stored it. */
  awaitedAssortment?: AssortmentType;
}
