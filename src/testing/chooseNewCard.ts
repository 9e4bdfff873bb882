import { addCard } from '@/checkout/cards/cardActions';
import { encryptCardDetails } from '@/checkout/cards/cardEncryption';
import { transformSavedCardsToPaymentMethod } from '@/checkout/cards/savedCards';
import { setSelectedPaymentMethod } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { EXAMPLE_CPF } from '../../server/seeds/testCards.ts';
import type { AppStore } from './createStore';

/** Stores a card and chooses it, as the card form does. Resolves to the outcome of `addCard`. */
export async function chooseNewCard(
  { dispatch }: Pick<AppStore, 'dispatch'>,
  number: string,
  cardHolderName = 'Ana Ribeiro',
) {
  const card = await encryptCardDetails(number, '03/45', '737', cardHolderName);
  const details = {
    card,
    lastFour: number.slice(-4),
    cardHolderName,
    identityDocument: EXAMPLE_CPF,
  };
  const outcome = await dispatch(addCard({ ...details, status: CheckoutStatuses.ADDING_CARD }));
  if (addCard.fulfilled.match(outcome)) {
    const [method] = transformSavedCardsToPaymentMethod([outcome.payload]);
    dispatch(setSelectedPaymentMethod(method));
  }
  return outcome;
}
