import type { CardEncryptionBridge } from './paymentTypes';

/** Loaded on first use: most visits never encrypt a card. */
const encrypt = async (field: object, publicKey: string) =>
  (await import('./encryptField')).encryptField(field, publicKey);

export const cardEncryptionBridge: CardEncryptionBridge = {
  encryptCard: async (card, publicKey) => ({
    cardNumber: await encrypt({ number: card.cardNumber.replace(/\s/g, '') }, publicKey),
    expiryMonth: await encrypt({ expiryMonth: card.expiryMonth }, publicKey),
    expiryYear: await encrypt({ expiryYear: card.expiryYear }, publicKey),
    securityCode: await encrypt({ cvc: card.securityCode }, publicKey),
  }),
  encryptCvv: (cvc, publicKey) => encrypt({ cvc }, publicKey),
};
