/**
 * The enumerations of the server's schema, each member with its wire value. The values differ in
 * case from set to set ("Success", "SUCCESS"), so compare a field with the set of its own type.
 */

type ValueOf<T> = T[keyof T];

export const AssortmentType = { Core: 'CORE', Plus: 'PLUS' } as const;
export type AssortmentType = ValueOf<typeof AssortmentType>;

export const HubState = { Closed: 'CLOSED', Open: 'OPEN' } as const;
export type HubState = ValueOf<typeof HubState>;

export const DeliveryType = { Instant: 'INSTANT', Scheduled: 'SCHEDULED' } as const;
export type DeliveryType = ValueOf<typeof DeliveryType>;

export const DiscountType = { Coins: 'COINS', Points: 'POINTS', Voucher: 'VOUCHER' } as const;
export type DiscountType = ValueOf<typeof DiscountType>;

export const EntityType = { Company: 'company', Person: 'person' } as const;
export type EntityType = ValueOf<typeof EntityType>;

export const FinancialStatus = {
  Authorized: 'AUTHORIZED',
  Challenge: 'CHALLENGE',
  Failed: 'FAILED',
  Initiated: 'INITIATED',
  InvalidAmount: 'INVALID_AMOUNT',
  None: 'NONE',
  Paid: 'PAID',
  PayAtDoor: 'PAY_AT_DOOR',
  Pending: 'PENDING',
  Waiting: 'WAITING',
  ZeroPayment: 'ZERO_PAYMENT',
} as const;
export type FinancialStatus = ValueOf<typeof FinancialStatus>;

export const IdType = { Cc: 'cc', Ce: 'ce', Cpf: 'cpf', Nit: 'nit', Passport: 'passport' } as const;
export type IdType = ValueOf<typeof IdType>;

export const MutationResultStatus = { Failure: 'Failure', Success: 'Success' } as const;
export type MutationResultStatus = ValueOf<typeof MutationResultStatus>;

export const OrderRatingStatusInput = { Dismissed: 'Dismissed', Rated: 'Rated' } as const;
export type OrderRatingStatusInput = ValueOf<typeof OrderRatingStatusInput>;

export const ProfileStatus = {
  ProfileCompleted: 'PROFILE_COMPLETED',
  ProfileNotCompleted: 'PROFILE_NOT_COMPLETED',
} as const;
export type ProfileStatus = ValueOf<typeof ProfileStatus>;

export const RefundStatus = {
  NoRefundNeeded: 'NO_REFUND_NEEDED',
  PartiallyRefunded: 'PARTIALLY_REFUNDED',
  Refunded: 'REFUNDED',
  RefundInProgress: 'REFUND_IN_PROGRESS',
} as const;
export type RefundStatus = ValueOf<typeof RefundStatus>;

export const AddressMutationResultStatus = { Failure: 'FAILURE', Success: 'SUCCESS' } as const;
export type AddressMutationResultStatus = ValueOf<typeof AddressMutationResultStatus>;

export const EtaType = {
  AccidentHeavyTraffic: 'ACCIDENT_HEAVY_TRAFFIC',
  Default: 'DEFAULT',
  SevereWeather: 'SEVERE_WEATHER',
  SurgeInDemand: 'SURGE_IN_DEMAND',
} as const;
export type EtaType = ValueOf<typeof EtaType>;

export const BundleRewardTypeV2 = {
  GeneralDiscount: 'GENERAL_DISCOUNT',
  ProductsGift: 'PRODUCTS_GIFT',
} as const;
export type BundleRewardTypeV2 = ValueOf<typeof BundleRewardTypeV2>;
