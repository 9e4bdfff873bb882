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
  const checkoutChoiceId = rowIdOf(useAppSelector(selectChosenPaymentMethod));
  const [chosenId, choose] = useState(checkoutChoiceId);
  const [knownMethods, setKnownMethods] = useState(methods);
  if (methods !== knownMethods) {
    setKnownMethods(methods);
    // The checkout chooses a card as soon as it has been added.
    const isListed = (list: CheckoutPaymentMethod[]) =>
      list.some((method) => rowIdOf(method) === checkoutChoiceId);
    if (isListed(methods) && !isListed(knownMethods)) choose(checkoutChoiceId);
  }
  // A card that is deleted meanwhile is no longer chosen.
  const chosen = methods.find((method) => rowIdOf(method) === chosenId);
  const storedCode = useAppSelector(selectCheckoutPaymentMethodCvv);
  const [codes, setCodes] = useState({ [chosenId]: storedCode ?? '' });
  const getCvv = (rowId: string) => codes[rowId] ?? '';

  const needsCode = chosen?.needSecurityCode ?? false;

  const save = () => {
    if (needsCode) dispatch(setSelectedPaymentMethodCvv(getCvv(chosenId)));
    dispatch(setSelectedPaymentMethod(chosen));
  };

  return {
    chosen,
    choose,
    getCvv,
    setCvv: (code: string, rowId: string) => {
      choose(rowId);
      setCodes((typed) => ({ ...typed, [rowId]: code }));
    },
    isComplete: chosen !== undefined && (!needsCode || isSecurityCodeValid(getCvv(chosenId))),
    save,
  };
}
