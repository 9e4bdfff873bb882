import { mutateAddPaymentMethod, mutateDeleteStoredCard } from '@/api/services/payment';
import { createAppAsyncThunk } from '@/state/access';
import type { SavedCard, Tracked } from '../state/checkoutRecords';
import type { EncryptedCardDetails } from './cardEncryption';

interface NewCard {
  /** A voucher card may have no expiry date. */
  card: Partial<EncryptedCardDetails> & Pick<EncryptedCardDetails, 'cardNumber' | 'securityCode'>;
  nickname?: string;
  cardHolderName: string;
  identityDocument?: string;
}

export const addCard = createAppAsyncThunk<SavedCard, Tracked<NewCard>, { rejectValue: string }>(
  'checkout/addCard',
  async ({ card, nickname, cardHolderName, identityDocument }, { rejectWithValue }) => {
    const { data } = await mutateAddPaymentMethod({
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
    return data?.addPaymentMethod ?? rejectWithValue('Add card failed with error: ');
  },
);

export const deleteCard = createAppAsyncThunk<
  true,
  Tracked<{ cardId: string }>,
  { rejectValue: string }
>('checkout/deleteCard', async ({ cardId }, { rejectWithValue }) => {
  const { data } = await mutateDeleteStoredCard(cardId);
  return data?.deleteStoredCard || rejectWithValue('Delete card failed with error: ');
});
