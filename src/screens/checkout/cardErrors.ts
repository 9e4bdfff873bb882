import { defineMessages } from 'react-intl';
import { getCardBrand } from '@/checkout/cards/cardBrands';
import {
  isCardNumberValid,
  isExpiryDateValid,
  isSecurityCodeValid,
} from '@/checkout/cards/cardFields';
import { type FormErrors, hasErrors } from '@/lib/formErrors';
import { isValidCpf } from '@/lib/validators/documents';

export const emptyCard = {
  cardNumber: '',
  cardExpiryDate: '',
  cardSecurityCode: '',
  cardHolderName: '',
  cardCpf: '',
  cardNickname: '',
};
export type CardValues = typeof emptyCard;

const messages = defineMessages({
  number: { defaultMessage: 'Please enter a valid card number' },
  expiryDate: { defaultMessage: 'Please enter a valid expiry date' },
  securityCode: { defaultMessage: 'Please enter a valid security code' },
  cpf: { defaultMessage: 'Please enter a valid CPF number' },
});

export const securityCodeError = (code: string, brand?: string) =>
  code === '' || isSecurityCodeValid(code, brand) ? undefined : messages.securityCode;

/** An empty field has no error; it only leaves the card incomplete. */
export const cardErrors = (card: CardValues): FormErrors<keyof CardValues> => ({
  cardNumber:
    card.cardNumber === '' || isCardNumberValid(card.cardNumber) ? undefined : messages.number,
  cardExpiryDate:
    card.cardExpiryDate === '' || isExpiryDateValid(card.cardExpiryDate)
      ? undefined
      : messages.expiryDate,
  cardSecurityCode: securityCodeError(card.cardSecurityCode, getCardBrand(card.cardNumber)),
  cardCpf: card.cardCpf === '' || isValidCpf(card.cardCpf) ? undefined : messages.cpf,
});

/** A voucher card may have no expiry date, but not half of one. */
export function isCardComplete(card: CardValues, isVoucherCard: boolean): boolean {
  const { cardNumber, cardExpiryDate, cardSecurityCode, cardHolderName, cardCpf } = card;
  const required = [cardNumber, cardSecurityCode, cardHolderName, cardCpf];
  if (!isVoucherCard) required.push(cardExpiryDate);
  return required.every((text) => text.trim() !== '') && !hasErrors(cardErrors(card));
}
