import { AppStorage } from '@/state/storage/storage';

/** Whether the customer chose not to be asked for a phone verification again. */
export const getMobileVerificationModalPreference = AppStorage.getPassVerificationModal;
export const saveMobileVerificationModalPreference = AppStorage.setPassVerificationModal;
