import { sanitizeValue } from '@/lib/validators/patterns';
import { buildSettings } from '@/platform/buildSettings';
import { cardEncryptionBridge } from '@/platform/payments/cardEncryptionBridge';
import type { EncryptedCardDetails } from '@/platform/payments/paymentTypes';
import { fetchInTime } from '@/platform/services/fetchInTime';

export type { EncryptedCardDetails };

/** The development server makes a new key at each start, so its key is fetched and never cached. */
async function getPublicKey(): Promise<string> {
  const { ADYEN_PUBLIC_KEY, ADYEN_PUBLIC_KEY_URL } = buildSettings;
  if (ADYEN_PUBLIC_KEY || !ADYEN_PUBLIC_KEY_URL) return ADYEN_PUBLIC_KEY;
  return fetchInTime(ADYEN_PUBLIC_KEY_URL, {}, (response) => {
    if (!response.ok) throw new Error(`The card encryption key failed to load: ${response.status}`);
    return response.text();
  });
}

export async function encryptCardDetails(
  cardNumber: string,
  expiryDate: string,
  securityCode: string,
  cardHolderName: string,
): Promise<EncryptedCardDetails> {
  const expiry = sanitizeValue(expiryDate);
  const expiryMonth = expiry.slice(0, 2);
  const expiryYear = `20${expiry.slice(2, 4)}`;
  return cardEncryptionBridge.encryptCard(
    { cardNumber, expiryMonth, expiryYear, cardHolderName, securityCode },
    await getPublicKey(),
  );
}

export const encryptSecurityCode = async (securityCode: string): Promise<string> =>
  cardEncryptionBridge.encryptCvv(securityCode, await getPublicKey());
