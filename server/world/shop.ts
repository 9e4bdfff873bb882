import { GraphQLError } from 'graphql';
import type { Scene } from '../pictures/scenes.ts';
import type {
  HubConfiguration,
  PaymentConfiguration,
  RefundWalletConfiguration,
  SocialConfiguration,
} from '../schema/types.generated.ts';
import type { ScheduleGroup, Screen } from './schedules.ts';

export type Assortment = 'core' | 'plus';
export type CountryCode = 'BR' | 'MX';

/** Latitude first, as the map layer and the hub areas have it. */
export type Point = [lat: number, lng: number];

export interface Polygon {
  outer: Point[];
  inner: Point[][];
}

export type DayKey = 'Su' | 'M' | 'T' | 'W' | 'Th' | 'F' | 'Sa';

/** Times of day as "HH:mm" on the hub's clock. */
export interface OpeningInterval {
  open: string;
  close: string;
}

export interface Hub {
  id: string;
  assortment: Assortment;
  /** The hub of the other assortment, which serves the same city. */
  pairedHubId: string;
  country: CountryCode;
  timeZone: string;
  fullAddress: {
    line1: string;
    line2: string;
    postalCode: string;
    city: string;
    provinceCode: string;
    countryName: string;
    countryCode: CountryCode;
  };
  coordinates: { lat: number; lng: number };
  /** Where it delivers. */
  areas: Polygon[];
  weekHours: Record<DayKey, OpeningInterval[]>;
  /** "clock" follows the opening hours; the other two override them. */
  doors: 'clock' | 'open' | 'closed';
  /** False while the hub delivers to no address at all. */
  isServing: boolean;
  eta: {
    mins: number;
    type: 'DEFAULT' | 'SEVERE_WEATHER' | 'ACCIDENT_HEAVY_TRAFFIC' | 'SURGE_IN_DEMAND';
    comment: string;
  };
  currencyCode: 'BRL' | 'MXN';
  currencySymbol: string;
  /** The tax that prices include and orders itemise: 0.16 is 16 %. */
  taxRate: number;
  deliveryConfiguration: {
    name: string;
    value: number;
    movDeliveryIntervals: string;
    aboveMOVIntervals: string;
    freeDeliveryTokenEnabled: boolean;
    freeDeliveryTokenName: string;
  };
  hubConfiguration: HubConfiguration & { enableIdentificationInfo: boolean };
  paymentConfiguration: PaymentConfiguration;
  socialConfiguration: SocialConfiguration;
  refundWalletConfiguration: RefundWalletConfiguration;
}

/** The product data that is the same at every hub. */
export interface Product {
  sku: string;
  /** The internal name, including the size. */
  title: string;
  /** The display name, without the size. */
  title2: string;
  brand: string;
  brandDivision: string;
  brandOwner: string;
  size: Size;
  tags: string[];
  /** Sub-categories that list it, the main one first. */
  subCategoryIds: string[];
  description: string;
  alcohol: number | null;
  picture: Packshot;
  hasOnePicture?: boolean;
}

/** "6 un | 350 ml" has two parts, "1 kg" one. */
export interface Size {
  amount: number;
  unit: string;
  each?: { amount: number; unit: string };
}

/** How the picture of a product is drawn. */
interface Packshot {
  /** One of the packs that `pictures/packs.ts` draws, or "loose". */
  shape: string;
  /** An emoji or one of `pictures/drawings`, as "name" or "name #colour". */
  emoji: string;
  /** Of its flavour, scent or variety, whose name is the label. */
  colour: string;
  label?: string;
  /** None for goods without a brand. */
  brandColour?: string;
  /** Below 1 for the smaller sizes of a product. */
  scale?: number;
}

/** A product at one hub, with its price and stock there. */
export interface Offer {
  sku: string;
  product: Product;
  amount: number;
  compareAtPrice: number | null;
  quantity: number;
  maxQuantity: number;
  /** Loyalty points for each unit of currency. */
  multiplier: number;
}

export interface SubCategory {
  id: string;
  title: string;
}

export interface Category {
  id: string;
  title: string;
  picture: Scene;
  subCategories: SubCategory[];
}

/** Products of one hub that are cheaper, or come with a gift, when they are bought together. */
export interface Bundle {
  id: string;
  hubId: string;
  /** Rule 6 is "buy more and save"; the others ask for fixed quantities. */
  rule: { id: number; rewardType: 'GENERAL_DISCOUNT' | 'PRODUCTS_GIFT' };
  maxActivationCount: number;
  items: { sku: string; quantity: number; isSecondary: boolean }[];
  rewardItems: { sku: string; quantity: number; discount: number }[];
  /** Percent off. */
  discount: number | null;
  /** Percent off by number of units. */
  discounts: Record<string, number> | null;
  userSegments: { filter: number; name: string; group: string }[];
}

/** A cart that a customer shared from the website. */
export interface ShoppingList {
  code: string;
  /** Names the list on the control page. */
  label: string;
  products: { sku: string; quantity: number }[];
  createdAt: string;
  assortmentType: 'CORE' | 'PLUS';
  /** The delivery address as JSON text. */
  address: string | null;
}

export interface Shop {
  hubs: Map<string, Hub>;
  /** By sku, over all countries. */
  products: Map<string, Product>;
  /** By hub id and sku. */
  offers: Map<string, Map<string, Offer>>;
  categories: Record<CountryCode, Category[]>;
  bundles: Bundle[];
  /** By the code that the website shows. */
  shoppingLists: Map<string, ShoppingList>;
  /** The editorial content of each screen, by hub id. */
  schedules: Map<string, Record<Screen, ScheduleGroup[]>>;
  /** Pictures of campaigns, by the name in their URL. */
  scenes: Map<string, Scene>;
  /** The versions of the app that may be used, by platform. */
  appVersions: Map<string, { min: string; max: string }>;
}

export function hubOf(shop: Shop, hubId: string): Hub {
  const hub = shop.hubs.get(hubId);
  if (!hub) throw new GraphQLError(`No hub has the id "${hubId}"`);
  return hub;
}

/** A hub with its offers; throws for an unknown id. */
export function inventoryOf(shop: Shop, hubId: string): { hub: Hub; offers: Offer[] } {
  return { hub: hubOf(shop, hubId), offers: [...(shop.offers.get(hubId)?.values() ?? [])] };
}

/** A product with its price and stock at a hub, or none when the hub does not sell it. */
export function productOf(shop: Shop, hubId: string, sku: string): Offer | undefined {
  return shop.offers.get(hubId)?.get(sku);
}

export function sizeText({ amount, unit, each }: Size): string {
  return each ? `${amount} x ${each.amount} ${each.unit}` : `${amount} ${unit}`;
}
