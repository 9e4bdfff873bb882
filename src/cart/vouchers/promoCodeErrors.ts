import type { IntlShape, MessageDescriptor } from 'react-intl';
import type { ValueOf } from '@/lib/namesAsValues';

/** Why the promotion engine refuses a voucher or a referral code. */
export const PromoCodeErrors = {
  CAMPAIGN_LIMIT_REACHED: 'CampaignLimitReached',
  COUPON_EXPIRED: 'CouponExpired',
  COUPON_LIMIT_REACHED: 'CouponLimitReached',
  COUPON_NOT_FOUND: 'CouponNotFound',
  COUPON_PART_OF_NOT_RUNNING_CAMPAIGN: 'CouponPartOfNotRunningCampaign',
  COUPON_PART_OF_NOT_TRIGGERED_CAMPAIGN: 'CouponPartOfNotTriggeredCampaign',
  COUPON_RECIPIENT_DOES_NOT_MATCH: 'CouponRecipientDoesNotMatch',
  COUPON_REJECTED_BY_CONDITION: 'CouponRejectedByCondition',
  COUPON_START_DATE_IN_FUTURE: 'CouponStartDateInFuture',
  EFFECT_COULD_NOT_BE_APPLIED: 'EffectCouldNotBeApplied',
  PROFILE_LIMIT_REACHED: 'ProfileLimitReached',
  REFERRAL_NOT_FOUND: 'ReferralNotFound',
  REFERRAL_START_DATE_IN_FUTURE: 'ReferralStartDateInFuture',
  REFERRAL_EXPIRED: 'ReferralExpired',
  RREFERRAL_NOT_RUNNING_CAMPAIGN: 'ReferralPartOfNotRunningCampaign',
  REFERRAL_LIMIT_REACHED: 'ReferralLimitReached',
  REFERRAL_WRONG_RECIPIENT: 'ReferralRecipientDoesNotMatch',
  REFERRAL_REJECTED_BY_CONDITION: 'ReferralRejectedByCondition',
  REFERRAL_CONDITION_MISSING: 'ReferralValidConditionMissing',
  REFERRAL_RECIPIENT_ID_SAME_AS_ADVOCATE: 'ReferralRecipientIdSameAsAdvocate',
  /** The engine sent its own message instead of a code. */
  TALON_ONE_ERROR: 'TalonOneError',
  UNKNOWN_ERROR: 'UnknownError',
} as const;
export type PromoCodeErrors = ValueOf<typeof PromoCodeErrors>;

const somethingWrong = {
  defaultMessage: 'Something went wrong, please try again.',
};

/** What customers read for each refusal. */
const promoCodeErrorTexts: Record<PromoCodeErrors, MessageDescriptor> = {
  CampaignLimitReached: {
    defaultMessage: 'Referral codes for this campaign have been used up.',
  },
  CouponExpired: { defaultMessage: 'The coupon expired.' },
  CouponLimitReached: {
    defaultMessage: 'The coupon was redeemed too many times',
  },
  CouponNotFound: { defaultMessage: 'This coupon is not valid.' },
  CouponPartOfNotRunningCampaign: {
    defaultMessage: "This coupon belongs to a campaign which we're currently not running.",
  },
  CouponPartOfNotTriggeredCampaign: {
    defaultMessage: "Sorry, this coupon can't be redeemed at the moment.",
  },
  CouponRecipientDoesNotMatch: {
    defaultMessage: "This coupon wasn't issued for you.",
  },
  CouponRejectedByCondition: {
    defaultMessage:
      "The coupon can't be applied due to certain rules. Maybe there is a minimum order value that isn't reached?",
  },
  CouponStartDateInFuture: { defaultMessage: "The coupon isn't active yet." },
  EffectCouldNotBeApplied: {
    defaultMessage: "We can't apply all discounts. Some rule forbids that.",
  },
  ProfileLimitReached: {
    defaultMessage: 'Too many referral code redemptions. Sorry.',
  },
  ReferralNotFound: { defaultMessage: "We don't know this referral code." },
  ReferralStartDateInFuture: {
    defaultMessage: "The referral code isn't active yet.",
  },
  ReferralExpired: { defaultMessage: 'The referral code expired.' },
  ReferralPartOfNotRunningCampaign: {
    defaultMessage: "This referral code belongs to a campaign which we're currently not running.",
  },
  ReferralLimitReached: {
    defaultMessage: 'The referral code was redeemed too many times.',
  },
  ReferralRecipientDoesNotMatch: {
    defaultMessage: "This referral code wasn't issued for you.",
  },
  ReferralRejectedByCondition: {
    defaultMessage:
      "The referral code can't be applied due to certain rules. Maybe there is a minimum order value that isn't reached?",
  },
  ReferralValidConditionMissing: {
    defaultMessage: 'Referral code validation failed. Sorry.',
  },
  ReferralRecipientIdSameAsAdvocate: {
    defaultMessage: "You can't refer yourself.",
  },
  TalonOneError: somethingWrong,
  UnknownError: somethingWrong,
};

/** The text under the cart's coupon field; checkout uses a different text for one code. */
export function getFormattedPromoCodeError(intl: IntlShape, code?: string): string {
  const text = promoCodeErrorTexts[code as PromoCodeErrors] ?? somethingWrong;
  return intl.formatMessage(text);
}
