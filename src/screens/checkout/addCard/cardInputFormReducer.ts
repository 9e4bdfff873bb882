import { type CardType, getCardBrand } from '@/checkout/cards/cardBrands';
import {
  isCardNumberValid,
  isExpiryDateValid,
  isSecurityCodeValid,
} from '@/checkout/cards/cardFields';
import { isValidCpf } from '@/checkout/validators/documents';

export const emptyCardForm = {
  cardNumber: '',
  isCardNumberValid: false,
  cardBrandType: undefined as CardType | undefined,
  cardExpiryDate: '',
  isCardExpiryDateValid: false,
  cardSecurityCode: '',
  isCardSecurityCodeValid: false,
  cardHolderName: '',
  isCardHolderNameValid: false,
  cardCpf: '',
  isCardCpfValid: false,
  cardNickname: '',
  error: '',
};
export type CardFormState = typeof emptyCardForm;

const textChanges = {
  setCardNumber: (text) => ({
    cardNumber: text,
    isCardNumberValid: isCardNumberValid(text),
    cardBrandType: getCardBrand(text),
  }),
  setCardExpiryDate: (text) => ({
    cardExpiryDate: text,
    isCardExpiryDateValid: isExpiryDateValid(text),
  }),
  setCardSecurityCode: (text, { cardBrandType }) => ({
    cardSecurityCode: text,
    isCardSecurityCodeValid: isSecurityCodeValid(text, cardBrandType),
  }),
  setCardHolderName: (text) => ({
    cardHolderName: text,
    isCardHolderNameValid: text.trim() !== '',
  }),
  setCardCpf: (text) => ({ cardCpf: text, isCardCpfValid: isValidCpf(text) }),
  setCardNickname: (text) => ({ cardNickname: text }),
  setError: (text) => ({ error: text }),
} satisfies Record<string, (text: string, state: CardFormState) => Partial<CardFormState>>;

export type CardTextAction = keyof typeof textChanges;
export interface CardFormAction {
  type: CardTextAction;
  payload: string;
}

/** Every action but `setError` also clears the error. */
export const cardInputFormReducer = (
  state: CardFormState,
  { type, payload }: CardFormAction,
): CardFormState => ({ ...state, error: '', ...textChanges[type](payload, state) });

/** A voucher card may have no expiry date, but not half of one. */
export const isCardFormComplete = (form: CardFormState, isVoucherCard: boolean): boolean =>
  form.isCardNumberValid &&
  (form.isCardExpiryDateValid || (isVoucherCard && form.cardExpiryDate === '')) &&
  form.isCardSecurityCodeValid &&
  form.isCardHolderNameValid &&
  form.isCardCpfValid;
