/** A step of a code request. Only Android retrieves a code by itself, or times out trying. */
export type PhoneAuthEvent =
  | { state: 'CODE_SENT'; verificationId: string }
  | { state: 'AUTO_VERIFIED'; verificationId: string; code: string }
  | { state: 'AUTO_VERIFY_TIMEOUT' }
  | { state: 'ERROR'; error: { code?: string; message?: string } }
  | { state: 'UNKNOWN'; nativeState: string };

export interface CodeRequest {
  phoneNumber: string;
  autoVerifyTimeoutSeconds: number;
  /** Sends a new code even shortly after the last one. */
  forceResend: boolean;
}
