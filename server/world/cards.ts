/*
 * Turns the encrypted fields of a new card into its brand, last four digits and test behaviour.
 * The checks run in sequence and the first that fails throws, so a caller gets either a complete
 * result or an error.
 */
import { GraphQLError } from 'graphql';
import { isValidCpf } from '../rules/identity.ts';
import type { AdyenCardInput } from '../schema/types.generated.ts';
import { REFUSED_HOLDER, testCards } from '../seeds/testCards.ts';
import { decryptCardField } from './cardCipher.ts';

/**
 * The first match wins, so Maestro's broad prefix must stay last: 51 is Mastercard, while 50 falls
 * through to Maestro.
 */
const brands = [
  { prefix: /^4/, brand: 'visa', name: 'Visa' },
  { prefix: /^(5[1-5]|2[2-7])/, brand: 'mc', name: 'Mastercard' },
  { prefix: /^3[47]/, brand: 'amex', name: 'American Express' },
  { prefix: /^3[06]/, brand: 'diners', name: 'Diners Club' },
  { prefix: /^35/, brand: 'jcb', name: 'JCB' },
  { prefix: /^(6011|64[4-9]|65)/, brand: 'discover', name: 'Discover' },
  { prefix: /^[56]/, brand: 'maestro', name: 'Maestro' },
];

/** Decrypts and checks a new card. Of its number only the brand and last four digits are returned. */
export async function readCard(card: AdyenCardInput) {
  const number = await decryptCardField('number', card.encryptedNumber);
  // The value is dropped; the call is made because it throws when the code cannot be decrypted or
  // has the wrong format.
  await decryptCardField('cvc', card.encryptedSecurityCode);
  if (card.encryptedExpiryMonth) await decryptCardField('expiryMonth', card.encryptedExpiryMonth);
  if (card.encryptedExpiryYear) await decryptCardField('expiryYear', card.encryptedExpiryYear);
  if (!isValidCpf(card.holderDocument ?? '')) {
    throw new GraphQLError("The holder's CPF is not valid");
  }
  if (card.holderName?.trim().toLowerCase() === REFUSED_HOLDER.toLowerCase()) {
    throw new GraphQLError('The bank refused the card holder');
  }
  const { brand, name } = brands.find(({ prefix }) => prefix.test(number)) ?? {};
  if (!brand || !name) throw new GraphQLError("The card's brand is not accepted");
  // Stays undefined for a number that is not among the test cards.
  const behaviour = testCards.find((testCard) => testCard.number === number)?.behaviour;
  return { brand, name, lastFour: number.slice(-4), behaviour };
}
