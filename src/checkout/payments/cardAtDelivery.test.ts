import { expect, test } from 'vitest';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { openCheckout } from '@/testing/openCheckout';
import { confirmCheckout } from '../confirmation/confirmationActions';
import { setCheckoutConfiguration, setSelectedPaymentMethod } from '../state/checkoutActions';
import { selectAvailablePaymentMethodList } from './paymentMethodList';

test.each([
  ['', 1],
  ['drop-after', 1],
  ['graphql-error', 2],
])('an order is placed to be paid by card at the door: %j', async (fault, attempts) => {
  const { store, world, control, variablesOf } = await openCheckout();
  const { dispatch, getState } = store;
  const paymentConfiguration = { POS_EnablePayment: true, POS_MaximumPaymentAmount: 800 };
  dispatch(setCheckoutConfiguration({ paymentConfiguration }));
  const method = selectAvailablePaymentMethodList(getState()).find(
    ({ type }) => type === 'PAY_WITH_CARD_AT_DOOR',
  );
  dispatch(setSelectedPaymentMethod(method));

  if (fault) control('add-fault', { kind: fault, operation: 'initTransactionPOS' });
  for (let attempt = 0; attempt < attempts; attempt += 1) {
    await dispatch(confirmCheckout({ aptNumber: '42', riderNotes: '' }));
    await expect.poll(() => getState().checkout.checkoutStatus).toEqual([]);
  }
  const orderId = getState().checkout.order.details?.id ?? '';
  expect(getState().checkout.orderProcessingResult).toMatchObject({
    nextScreen: 'OrderScreen',
    paramsToBePassed: { orderId },
  });
  expect(world.orders.get(orderId)?.payment).toMatchObject({ isAtDoor: true });
  expect(variablesOf('initTransactionPOS')).toHaveLength(attempts);
  expect(variablesOf('initiateTovuPayment')).toEqual([]);
  expect(selectCartTotalQuantity(getState())).toBe(0);
});
