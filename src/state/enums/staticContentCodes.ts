/** The HTML fragments that the app asks `staticContents` for. */
export const StaticContentCodes = {
  TermsOfService: 'terms_of_service',
  PrivacyPolicy: 'privacy_policy',
  ReferralProgram: 'referral_program',
  ProductDisclaimer: 'product_disclaimer',
} as const;
