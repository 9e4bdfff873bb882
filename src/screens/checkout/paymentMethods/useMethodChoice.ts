import { useState } from 'react';
import { isSecurityCodeValid } from '@/checkout/cards/cardFields';
import { methodIdOf, selectChosenPaymentMethod } from '@/checkout/payments/paymentMethodList';
import {
  setSelectedPaymentMethod,
  setSelectedPaymentMethodCvv,
} from '@/checkout/state/checkoutActions';
import type { CheckoutPaymentMethod } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutPaymentMethodCvv,
  selectCustomersPaymentMethod,
} from '@/checkout/state/checkoutSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';

/** The sheet's own choice and typed codes; the checkout learns of them only through `save`. */
export function useMethodChoice(methods: CheckoutPaymentMethod[]) {
  const dispatch = useAppDispatch();
  const [chosenId, choose] = useState(methodIdOf(useAppSelector(selectChosenPaymentMethod)));
  // While this sheet is open, only the form above it changes this: to the card that it has added.
  const addedId = methodIdOf(useAppSelector(selectCustomersPaymentMethod));
  const [knownId, setKnownId] = useState(addedId);
  if (addedId !== knownId) {
    setKnownId(addedId);
    if (addedId) choose(addedId);
  }
  // A card that is deleted meanwhile is no longer chosen.
  const chosen = methods.find((method) => methodIdOf(method) === chosenId);
  const storedCode = useAppSelector(selectCheckoutPaymentMethodCvv);
  const [codes, setCodes] = useState({ [chosenId]: storedCode ?? '' });
  const getCvv = (rowId: string) => codes[rowId] ?? '';

  const needsCode = chosen?.needSecurityCode ?? false;

  const save = () => {
    dispatch(setSelectedPaymentMethod(chosen));
    if (needsCode) dispatch(setSelectedPaymentMethodCvv(getCvv(chosenId)));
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
