import { expect, test } from 'vitest';
import { openCheckout } from '@/testing/openCheckout';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { deleteCard } from '../cards/cardActions';
import { setSelectedPaymentMethod } from '../state/checkoutActions';
import { CheckoutStatuses } from '../state/checkoutRecords';
import {
  selectCheckoutPaymentMethod,
  selectCheckoutSavedCards,
  selectHasSavedCardsLoadFailed,
} from '../state/checkoutSelectors';
import { selectCheckoutSavedCardPaymentMethods } from '../state/derivedSelectors';
import { getAvailablePaymentMethods } from './paymentMethodActions';
import { useGetPaymentMethods } from './useGetPaymentMethods';

test('saved cards load on sign-in, and not for a guest', async () => {
  const { store, variablesOf } = await openShop({ customer: 'Ana' });
  const { rerender } = await renderHookWithApp(useGetPaymentMethods, {
    store,
    initialProps: false,
  });
  rerender(true);
  await expect.poll(() => selectCheckoutSavedCards(store.getState())).toHaveLength(2);
  expect(variablesOf('getPaymentMethods')).toHaveLength(1);
});

test('a deleted card does not come back with a late list from before', async () => {
  const { store, intercept, variablesOf } = await openShop({ customer: 'Ana' });
  const load = () =>
    store.dispatch(getAvailablePaymentMethods({ status: CheckoutStatuses.SAVED_CARDS_LOADING }));
  const cards = () => selectCheckoutSavedCards(store.getState());
  await load();
  const [card, ...others] = cards();

  const { promise: isLate, resolve: respond } = Promise.withResolvers<void>();
  const respondAtOnce = intercept('getPaymentMethods', async (_, forward) => {
    const response = await forward();
    respondAtOnce();
    await isLate;
    return response;
  });
  const lateLoad = load();
  await expect.poll(() => variablesOf('getPaymentMethods')).toHaveLength(2);
  const status = CheckoutStatuses.DELETING_CARD;
  await store.dispatch(deleteCard({ cardId: card?.id ?? '', status }));
  await load();
  respond();
  await lateLoad;
  expect(cards()).toEqual(others);
});

test('a deleted card does not stay chosen when the list fails to reload', async () => {
  const { store, control } = await openCheckout();
  const [card] = selectCheckoutSavedCardPaymentMethods(store.getState());
  store.dispatch(setSelectedPaymentMethod(card));
  control('add-fault', { kind: 'graphql-error', operation: 'getPaymentMethods' });
  const status = CheckoutStatuses.DELETING_CARD;
  await store.dispatch(deleteCard({ cardId: card?.id ?? '', status }));
  await expect.poll(() => selectHasSavedCardsLoadFailed(store.getState())).toBe(true);
  expect(selectCheckoutPaymentMethod(store.getState())?.id).toBeUndefined();
});
