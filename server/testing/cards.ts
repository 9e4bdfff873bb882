import { encryptField } from '../../src/platform/payments/encryptField.ts';
import { cardPublicKey } from '../world/cardCipher.ts';

const encrypt = (field: object) => encryptField(field, cardPublicKey());

/** A working card as the app sends it. */
export const encryptedCard = {
  number: await encrypt({ number: '4111111111111111' }),
  securityCode: await encrypt({ cvc: '737' }),
};
