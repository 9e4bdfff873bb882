import { isTransportFailure } from '@/api/client/isTransportFailure';
import {
  fetchGetPaymentMethods,
  mutateAddPaymentMethod,
  mutateDeleteStoredCard,
} from '@/api/services/payment';
import { createCustomerThunk } from '@/state/user/createCustomerThunk';
import type { CheckoutState, SavedCard, Tracked } from '../state/checkoutRecords';
import type { EncryptedCardDetails } from './cardEncryption';

interface NewCard {
  /** A voucher card may have no expiry date. */
  card: Partial<EncryptedCardDetails> & Pick<EncryptedCardDetails, 'cardNumber' | 'securityCode'>;
  /** The last four digits, by which the customer knows it. */
  lastFour: string;
  nickname?: string;
  cardHolderName: string;
  identityDocument?: string;
}

/** The card that the server has stored although its response was lost, if there is one. */
async function findNewCard(
  { areSavedCardsCurrent, availablePaymentMethods }: CheckoutState,
  lastFour: string,
) {
  if (!areSavedCardsCurrent) return undefined;
  const knownIds = new Set(availablePaymentMethods.savedCards.map(({ id }) => id));
  const { data } = await fetchGetPaymentMethods();
  return data?.paymentMethodsForCountryV2?.storedPaymentMethods?.find(
    // Another phone may have added cards, too.
    (card) => !knownIds.has(card.id) && card.lastFour === lastFour,
  );
}

export const addCard = createCustomerThunk<SavedCard, Tracked<NewCard>, { rejectValue: string }>(
  'checkout/addCard',
  async (
    { card, lastFour, nickname, cardHolderName, identityDocument },
    { getState, rejectWithValue },
  ) => {
    const { checkout } = getState();
    const request = mutateAddPaymentMethod({
      nickname,
      adyenCard: {
        encryptedNumber: card.cardNumber,
        encryptedExpiryMonth: card.expiryMonth,
        encryptedExpiryYear: card.expiryYear,
        encryptedSecurityCode: card.securityCode,
        holderName: cardHolderName,
        holderDocument: identityDocument,
      },
    });
    const added = await request.then(
      ({ data }) => data?.addPaymentMethod,
      async (error: unknown) => {
        // Told of a failure, the customer would add the card a second time.
        const stored = isTransportFailure(error) && (await findNewCard(checkout, lastFour));
        if (!stored) throw error;
        return stored;
      },
    );
    return added ?? rejectWithValue('Add card failed with error: ');
  },
);

export const deleteCard = createCustomerThunk<
  true,
  Tracked<{ cardId: string }>,
  { rejectValue: string }
>('checkout/deleteCard', async ({ cardId }, { rejectWithValue }) => {
  const { data } = await mutateDeleteStoredCard(cardId);
  return data?.deleteStoredCard || rejectWithValue('Delete card failed with error: ');
});
