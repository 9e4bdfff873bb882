import type { Dispatch } from 'react';
import { useIntl } from 'react-intl';
import { addCard } from '@/checkout/cards/cardActions';
import { encryptCardDetails } from '@/checkout/cards/cardEncryption';
import { sanitizeCpf } from '@/checkout/validators/documents';
import { type AppDispatch, useAppDispatch } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { LOG } from '@/state/log/logger';
import { useSubmit } from '../forms/useSubmit';
import type { CardFormAction, CardFormState } from './cardInputFormReducer';

interface ConfirmOptions {
  localState: CardFormState;
  isVoucherCard: boolean;
  localDispatch: Dispatch<CardFormAction>;
  onFinish: () => void;
}

export function useHandleConfirmButtonPress({
  localState,
  isVoucherCard,
  localDispatch,
  onFinish,
}: ConfirmOptions): () => void {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();

  const { submit } = useSubmit(async () => {
    localDispatch({ type: 'setLoading', payload: true });
    const { isStored, reason } = await storeCard(localState, isVoucherCard, dispatch);
    localDispatch({ type: 'setLoading', payload: false });
    if (isStored) {
      onFinish();
      return true;
    }
    const fallback = formatMessage({
      defaultMessage: 'Unable to add card. Please try again later!',
    });
    localDispatch({ type: 'setError', payload: reason || fallback });
    return false;
  });
  return submit;
}

async function storeCard(
  form: CardFormState,
  isVoucherCard: boolean,
  dispatch: AppDispatch,
): Promise<{ isStored: boolean; reason?: string }> {
  const { cardNumber, cardExpiryDate, cardSecurityCode, cardHolderName } = form;
  const encrypted = await encryptCardDetails(
    cardNumber,
    cardExpiryDate,
    cardSecurityCode,
    cardHolderName,
  ).catch(() => undefined);
  if (!encrypted) {
    // Without the error itself, which may quote the card.
    LOG.error('The card could not be encrypted');
    return { isStored: false };
  }

  const { expiryMonth, expiryYear } = encrypted;
  const hasExpiry = !isVoucherCard || cardExpiryDate !== '';
  const result = await dispatch(
    addCard({
      card: {
        cardNumber: encrypted.cardNumber,
        securityCode: encrypted.securityCode,
        ...(hasExpiry && { expiryMonth, expiryYear }),
      },
      nickname: form.cardNickname,
      cardHolderName,
      identityDocument: sanitizeCpf(form.cardCpf),
      status: CheckoutStatuses.ADDING_CARD,
    }),
  );
  return addCard.rejected.match(result)
    ? { isStored: false, reason: result.payload }
    : { isStored: true };
}
