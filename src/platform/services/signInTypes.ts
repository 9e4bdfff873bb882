export interface PhoneConfirmation {
  confirm: (code: string) => Promise<void>;
}
