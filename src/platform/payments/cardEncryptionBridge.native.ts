import { AdyenCSE } from '@adyen/react-native';
import type { CardEncryptionBridge } from './paymentTypes';

export const cardEncryptionBridge: CardEncryptionBridge = {
  async encryptCard({ cardNumber, expiryMonth, expiryYear, securityCode }, publicKey) {
    const encrypted = await AdyenCSE.encryptCard(
      { number: cardNumber.replace(/\s/g, ''), expiryMonth, expiryYear, cvv: securityCode },
      publicKey,
    );
    return {
      cardNumber: encrypted.number ?? '',
      expiryMonth: encrypted.expiryMonth ?? '',
      expiryYear: encrypted.expiryYear ?? '',
      securityCode: encrypted.cvv ?? '',
    };
  },
  encryptCvv: async (cvv, publicKey) => (await AdyenCSE.encryptCard({ cvv }, publicKey)).cvv ?? '',
};
