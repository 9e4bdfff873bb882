/** The error codes of sign-in and phone verification: the server's, Firebase's and the app's own. */
export const VerificationErrorCodes = {
  INVALID_PHONE_NUMBER: '60200',
  MAX_SEND_ATTEMPTS: '60203',
  INVALID_OTP_CODE: '20404',
  MAX_CHECK_OTP_ATTEMPTS: '60202',
  PHONE_NUMBER_ALREADY_IN_USE: 'phone_number_already_in_use',
  INVALID_PHONE_NUMBER_FIREBASE: 'auth/invalid-phone-number',
  MANY_ATTEMPTS_FIREBASE: 'auth/too-many-requests',
  INVALID_OTP_CODE_FIREBASE: 'auth/invalid-verification-code',
  OTP_CODE_EXPIRED: 'auth/code-expired',
  INTERNAL_ERROR: 'internal/error',
} as const;

export const verificationErrorCodesList: string[] = Object.values(VerificationErrorCodes);

export const errorCodeOf = (error: unknown): string =>
  (error as { code?: string }).code || VerificationErrorCodes.INTERNAL_ERROR;
