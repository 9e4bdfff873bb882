import { addCard } from '@/checkout/cards/cardActions';
import { encryptCardDetails } from '@/checkout/cards/cardEncryption';
import { transformSavedCardsToPaymentMethod } from '@/checkout/cards/savedCards';
import { setSelectedPaymentMethod } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { trimTexts } from '@/lib/trimTexts';
import { sanitizeCpf } from '@/lib/validators/documents';
import { sanitizeValue } from '@/lib/validators/patterns';
import { dispatch, getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectUserId } from '@/state/user/userSelectors';
import { useRequest } from '@/state/useRequest';
import type { CardValues } from '../cardErrors';

interface ConfirmOptions {
  card: CardValues;
  isVoucherCard: boolean;
  onFinish: () => void;
  /** Receives the text for the customer. */
  onFailure: (text: string) => void;
}

/** The press handler of "Confirm", and whether the card is being stored. */
export function useHandleConfirmButtonPress({
  card,
  isVoucherCard,
  onFinish,
  onFailure,
}: ConfirmOptions) {
  const t = useText();
  return useRequest(() => storeCard(trimTexts(card), isVoucherCard), {
    // Only in front: a customer who has left may be paying in another way by now.
    onDone: (added) => {
      dispatch(setSelectedPaymentMethod(transformSavedCardsToPaymentMethod([added])[0]));
      onFinish();
    },
    // Pressed again, the form would store a second card.
    onLeft: (card) => card && onFinish(),
    onError: (reason) => {
      const fallback = t('Unable to add card. Please try again later!');
      onFailure(typeof reason === 'string' && reason ? reason : fallback);
    },
  });
}

/** Rejects with a text for the customer, or with an error that has none. */
async function storeCard(form: CardValues, isVoucherCard: boolean) {
  const customerId = selectUserId(getState());
  const { cardNumber, cardExpiryDate, cardSecurityCode, cardHolderName } = form;
  const { expiryMonth, expiryYear, ...encrypted } = await encryptCardDetails(
    cardNumber,
    cardExpiryDate,
    cardSecurityCode,
    cardHolderName,
  ).catch(() => {
    // Without the error itself, which may quote the card.
    LOG.error('The card could not be encrypted');
    throw new Error('The card could not be encrypted');
  });
  // The request would store the card for whoever is signed in by now.
  if (selectUserId(getState()) !== customerId) throw new Error('The customer has signed out');

  const hasExpiry = !isVoucherCard || cardExpiryDate !== '';
  return dispatch(
    addCard({
      card: { ...encrypted, ...(hasExpiry && { expiryMonth, expiryYear }) },
      lastFour: sanitizeValue(cardNumber).slice(-4),
      nickname: form.cardNickname,
      cardHolderName,
      identityDocument: sanitizeCpf(form.cardCpf),
      status: CheckoutStatuses.ADDING_CARD,
    }),
  ).unwrap();
}
