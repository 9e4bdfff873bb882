import { useState } from 'react';
import { isSecurityCodeValid } from '@/checkout/cards/cardFields';
import { selectChosenPaymentMethod } from '@/checkout/payments/paymentMethodList';
import {
  setSelectedPaymentMethod,
  setSelectedPaymentMethodCvv,
} from '@/checkout/state/checkoutActions';
import type { CheckoutPaymentMethod } from '@/checkout/state/checkoutRecords';
import { selectCheckoutPaymentMethodCvv } from '@/checkout/state/checkoutSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';

export const rowIdOf = (method?: CheckoutPaymentMethod) => method?.id || method?.type || '';

/** The sheet's own choice and typed codes; the checkout learns of them only through `save`. */
export function useMethodChoice(methods: CheckoutPaymentMethod[]) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState(useAppSelector(selectChosenPaymentMethod));
  const storedCode = useAppSelector(selectCheckoutPaymentMethodCvv);
  const [codes, setCodes] = useState({ [rowIdOf(chosen)]: storedCode ?? '' });
  const getCvv = (rowId: string) => codes[rowId] ?? '';

  /** False when there is no choice, or its security code is missing. */
  const save = (): boolean => {
    if (!chosen) return false;
    if (chosen.needSecurityCode) {
      const code = getCvv(rowIdOf(chosen));
      if (!isSecurityCodeValid(code)) return false;
      dispatch(setSelectedPaymentMethodCvv(code));
    }
    dispatch(setSelectedPaymentMethod(chosen));
    return true;
  };

  return {
    chosen,
    getCvv,
    save,
    setCvv: (code: string, rowId: string) => setCodes((typed) => ({ ...typed, [rowId]: code })),
    choose: (rowId: string) => setChosen(methods.find((method) => rowIdOf(method) === rowId)),
    forgetCard: (cardId: string) =>
      setChosen((current) => (current?.id === cardId ? undefined : current)),
  };
}
