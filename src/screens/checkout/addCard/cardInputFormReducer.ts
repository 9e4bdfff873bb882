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
  loading: false,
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
export type CardFormAction =
  | { type: CardTextAction; payload: string }
  | { type: 'setLoading'; payload: boolean };

/** Every action but `setError` also clears the error. */
export function cardInputFormReducer(state: CardFormState, action: CardFormAction): CardFormState {
  const changes =
    action.type === 'setLoading'
      ? { loading: action.payload }
      : textChanges[action.type](action.payload, state);
  return { ...state, error: '', ...changes };
}

/** A voucher card may have no expiry date, but not half of one. */
export const isCardFormComplete = (form: CardFormState, isVoucherCard: boolean): boolean =>
  form.isCardNumberValid &&
  (form.isCardExpiryDateValid || (isVoucherCard && form.cardExpiryDate === '')) &&
  form.isCardSecurityCodeValid &&
  form.isCardHolderNameValid &&
  form.isCardCpfValid;
