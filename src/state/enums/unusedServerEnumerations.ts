/**
 * The other enumerations of the server's schema. The app neither compares with these values nor
 * sends them; what starts to be used moves to `serverEnumerations.ts`.
 */

type ValueOf<T> = T[keyof T];

export const ActionStatus = { Fulfilled: 'fulfilled', Rejected: 'rejected' } as const;
export type ActionStatus = ValueOf<typeof ActionStatus>;

export const AlgoFilterFieldType = {
  Bool: 'BOOL',
  Enum: 'ENUM',
  Hub: 'HUB',
  Int: 'INT',
  Sku: 'SKU',
  Str: 'STR',
} as const;
export type AlgoFilterFieldType = ValueOf<typeof AlgoFilterFieldType>;

export const AlgoLevel = {
  HubLevel: 'HUB_LEVEL',
  ProductLevel: 'PRODUCT_LEVEL',
  UserLevel: 'USER_LEVEL',
} as const;
export type AlgoLevel = ValueOf<typeof AlgoLevel>;

export const BundleKind = { Core: 'CORE', Super: 'SUPER' } as const;
export type BundleKind = ValueOf<typeof BundleKind>;

export const BundleTypeV2 = {
  Campaign: 'CAMPAIGN',
  Sponsored: 'SPONSORED',
  Strikethrough: 'STRIKETHROUGH',
} as const;
export type BundleTypeV2 = ValueOf<typeof BundleTypeV2>;

export const BundlesHealthIndicatorResource = {
  Auth0: 'auth0',
  MemoryHeap: 'memoryHeap',
  MemoryRss: 'memoryRSS',
  Mongodb: 'mongodb',
  Mongoose: 'mongoose',
} as const;
export type BundlesHealthIndicatorResource = ValueOf<typeof BundlesHealthIndicatorResource>;

export const BundlesHealthIndicatorStatus = { Down: 'down', Up: 'up' } as const;
export type BundlesHealthIndicatorStatus = ValueOf<typeof BundlesHealthIndicatorStatus>;

export const BundlesHealthStatus = {
  Error: 'error',
  Ok: 'ok',
  ShuttingDown: 'shutting_down',
} as const;
export type BundlesHealthStatus = ValueOf<typeof BundlesHealthStatus>;

export const BundlesTaskStatusV2 = {
  Completed: 'COMPLETED',
  Failed: 'FAILED',
  Started: 'STARTED',
} as const;
export type BundlesTaskStatusV2 = ValueOf<typeof BundlesTaskStatusV2>;

export const CampaignAudience = {
  AllUsers: 'ALL_USERS',
  ExistingUsers: 'EXISTING_USERS',
  NewUsers: 'NEW_USERS',
} as const;
export type CampaignAudience = ValueOf<typeof CampaignAudience>;

export const CampaignStatus = {
  All: 'ALL',
  Draft: 'DRAFT',
  Published: 'PUBLISHED',
  Recommended: 'RECOMMENDED',
} as const;
export type CampaignStatus = ValueOf<typeof CampaignStatus>;

export const CartUserIdType = {
  Cc: 'cc',
  Ce: 'ce',
  Cpf: 'cpf',
  Nit: 'nit',
  Passport: 'passport',
} as const;
export type CartUserIdType = ValueOf<typeof CartUserIdType>;

export const CategoryStatus = { Active: 'ACTIVE', Inactive: 'INACTIVE' } as const;
export type CategoryStatus = ValueOf<typeof CategoryStatus>;

export const DeliveryPlatform = {
  Bringg: 'BRINGG',
  NoDelivery: 'NO_DELIVERY',
  PickerExpress: 'PICKER_EXPRESS',
  Raio: 'RAIO',
  Zubale: 'ZUBALE',
} as const;
export type DeliveryPlatform = ValueOf<typeof DeliveryPlatform>;

export const FileTypes = { Pdf: 'PDF', Xml: 'XML' } as const;
export type FileTypes = ValueOf<typeof FileTypes>;

export const Fit = { Clip: 'clip', Crop: 'crop', Max: 'max', Scale: 'scale' } as const;
export type Fit = ValueOf<typeof Fit>;

export const VondHealthIndicatorResource = {
  Auth0: 'auth0',
  Cloudflare: 'cloudflare',
  MemoryHeap: 'memoryHeap',
  MemoryRss: 'memoryRSS',
  Mongodb: 'mongodb',
  Mongoose: 'mongoose',
} as const;
export type VondHealthIndicatorResource = ValueOf<typeof VondHealthIndicatorResource>;

export const VondHealthIndicatorStatus = { Down: 'down', Up: 'up' } as const;
export type VondHealthIndicatorStatus = ValueOf<typeof VondHealthIndicatorStatus>;

export const VondHealthStatus = {
  Error: 'error',
  Ok: 'ok',
  ShuttingDown: 'shutting_down',
} as const;
export type VondHealthStatus = ValueOf<typeof VondHealthStatus>;

export const HubAssortmentType = { Core: 'CORE', Plus: 'PLUS' } as const;
export type HubAssortmentType = ValueOf<typeof HubAssortmentType>;

export const MediaCategory = {
  Generic: 'GENERIC',
  Lifestyle: 'LIFESTYLE',
  MultiProduct: 'MULTI_PRODUCT',
  Other: 'OTHER',
  PeopleAndProduct: 'PEOPLE_AND_PRODUCT',
  SingleProduct: 'SINGLE_PRODUCT',
} as const;
export type MediaCategory = ValueOf<typeof MediaCategory>;

export const MediaType = { Image: 'IMAGE', Video: 'VIDEO' } as const;
export type MediaType = ValueOf<typeof MediaType>;

export const Operation = { Delete: 'delete', Publish: 'publish' } as const;
export type Operation = ValueOf<typeof Operation>;

export const ProductFilterId = {
  Active: 'ACTIVE',
  Category: 'CATEGORY',
  Claim: 'CLAIM',
  DateAdded: 'DATE_ADDED',
  Discount: 'DISCOUNT',
  DiscountPrice: 'DISCOUNT_PRICE',
  Inventory: 'INVENTORY',
  Price: 'PRICE',
  SubCategory: 'SUB_CATEGORY',
} as const;
export type ProductFilterId = ValueOf<typeof ProductFilterId>;

export const ProductFilterOperator = {
  Eq: 'EQ',
  Gt: 'GT',
  Gte: 'GTE',
  In: 'IN',
  Like: 'LIKE',
  Lt: 'LT',
  Lte: 'LTE',
  Neq: 'NEQ',
  Nin: 'NIN',
} as const;
export type ProductFilterOperator = ValueOf<typeof ProductFilterOperator>;

export const ProductFilterType = {
  Boolean: 'BOOLEAN',
  CategoriesList: 'CATEGORIES_LIST',
  Checkbox: 'CHECKBOX',
  Date: 'DATE',
  HubList: 'HUB_LIST',
  Number: 'NUMBER',
  OptionsList: 'OPTIONS_LIST',
  SubcategoriesList: 'SUBCATEGORIES_LIST',
  Text: 'TEXT',
} as const;
export type ProductFilterType = ValueOf<typeof ProductFilterType>;

export const ProductOrigin = { Cart: 'CART', Reward: 'REWARD', Sample: 'SAMPLE' } as const;
export type ProductOrigin = ValueOf<typeof ProductOrigin>;

export const ProductSortType = {
  Default: 'DEFAULT',
  NameAsc: 'NAME_ASC',
  NameDesc: 'NAME_DESC',
} as const;
export type ProductSortType = ValueOf<typeof ProductSortType>;

export const ProductStatus = {
  Active: 'ACTIVE',
  Inactive: 'INACTIVE',
  ToBeDiscontinued: 'TO_BE_DISCONTINUED',
} as const;
export type ProductStatus = ValueOf<typeof ProductStatus>;

export const RefundTarget = {
  LoyaltyWallet: 'LOYALTY_WALLET',
  RefundWallet: 'REFUND_WALLET',
} as const;
export type RefundTarget = ValueOf<typeof RefundTarget>;

export const TriggerType = { Close: 'CLOSE', Open: 'OPEN' } as const;
export type TriggerType = ValueOf<typeof TriggerType>;

export const UiContainerElementFieldType = {
  CampaignType: 'CAMPAIGN_TYPE',
  Checkbox: 'CHECKBOX',
  ColorPicker: 'COLOR_PICKER',
  ColorPickerDark: 'COLOR_PICKER_DARK',
  ColorPickerDark_2: 'COLOR_PICKER_DARK_2',
  ColorPickerLight: 'COLOR_PICKER_LIGHT',
  ColorPickerLight_2: 'COLOR_PICKER_LIGHT_2',
  Currency: 'CURRENCY',
  DeeplinkUrl: 'DEEPLINK_URL',
  EggBannerPickerLight: 'EGG_BANNER_PICKER_LIGHT',
  Hubs: 'HUBS',
  Image: 'IMAGE',
  ImageList: 'IMAGE_LIST',
  Media: 'MEDIA',
  MediaList: 'MEDIA_LIST',
  ProductList: 'PRODUCT_LIST',
  ProductListTopsort: 'PRODUCT_LIST_TOPSORT',
  ProductRec: 'PRODUCT_REC',
  ProductRecipes: 'PRODUCT_RECIPES',
  ProductSearch: 'PRODUCT_SEARCH',
  ProductSku: 'PRODUCT_SKU',
  ProductSkuList: 'PRODUCT_SKU_LIST',
  RichText: 'RICH_TEXT',
  RichTextArray: 'RICH_TEXT_ARRAY',
  Text: 'TEXT',
  Textarea: 'TEXTAREA',
  Toggle: 'TOGGLE',
} as const;
export type UiContainerElementFieldType = ValueOf<typeof UiContainerElementFieldType>;

export const UserDataHealthIndicatorResource = {
  Auth0: 'auth0',
  MemoryHeap: 'memoryHeap',
  MemoryRss: 'memoryRSS',
  Mongodb: 'mongodb',
  Mongoose: 'mongoose',
  UserOrders: 'userOrders',
  UserProfiles: 'userProfiles',
} as const;
export type UserDataHealthIndicatorResource = ValueOf<typeof UserDataHealthIndicatorResource>;

export const UserDataHealthIndicatorStatus = { Down: 'down', Up: 'up' } as const;
export type UserDataHealthIndicatorStatus = ValueOf<typeof UserDataHealthIndicatorStatus>;

export const UserDataHealthStatus = {
  Error: 'error',
  Ok: 'ok',
  ShuttingDown: 'shutting_down',
} as const;
export type UserDataHealthStatus = ValueOf<typeof UserDataHealthStatus>;

export const WeekDay = {
  Fri: 'FRI',
  Mon: 'MON',
  Sat: 'SAT',
  Sun: 'SUN',
  Thu: 'THU',
  Tue: 'TUE',
  Wed: 'WED',
} as const;
export type WeekDay = ValueOf<typeof WeekDay>;
