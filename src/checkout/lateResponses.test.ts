import { expect, test } from 'vitest';
import { selectCartVoucher } from '@/cart/vouchers/cartVoucherSelectors';
import { logOutUser } from '@/session/logOutUser';
import type { AppDispatch } from '@/state/access';
import { IdType } from '@/state/schemaEnums.generated';
import { openCheckout } from '@/testing/openCheckout';
import { signIn } from '@/testing/signIn';
import { EXAMPLE_CPF } from '../../server/seeds/testCards.ts';
import { addCard, deleteCard } from './cards/cardActions';
import { encryptCardDetails } from './cards/cardEncryption';
import { updateUser } from './order/customerActions';
import { validateOrder } from './order/orderLoads';
import {
  addFreeDeliveryToken,
  addPoints,
  applyRefundWallet,
  setCheckoutOrderScheduledDelivery,
  setTip,
  updateDeliveryNotes,
  updateIdentificationInformation,
} from './order/orderModifiers';
import { addPromoCode } from './order/promoCodeActions';
import { getAvailablePaymentMethods } from './payments/paymentMethodActions';
import { setCheckoutState } from './state/checkoutActions';
import { CheckoutStatuses } from './state/checkoutRecords';
import { selectAvailableDeliverySlots } from './state/checkoutSelectors';
import { checkoutSlice } from './state/checkoutSlice';

type Shop = Awaited<ReturnType<typeof openCheckout>>;
type Request = Parameters<AppDispatch>[0];

const status = CheckoutStatuses.UPDATING_TIP;

/** Has the server act on the request, but its response arrive only after `leave`. */
async function respondAfter(
  { store, intercept, variablesOf }: Shop,
  operation: string,
  request: Request,
  leave: () => Promise<unknown>,
) {
  const hasLeft = Promise.withResolvers<void>();
  const respondAtOnce = intercept(operation, async (_, forward) => {
    const response = await forward();
    await hasLeft.promise;
    return response;
  });
  const sent = variablesOf(operation).length;
  const outcome = store.dispatch(request);
  await expect.poll(() => variablesOf(operation)).toHaveLength(sent + 1);
  respondAtOnce();
  await leave();
  await expect.poll(() => store.getState().checkout.checkoutStatus).toEqual([]);
  const before = store.getState();
  hasLeft.resolve();
  await outcome;
  return { before, after: store.getState() };
}

test.each<[operation: string, requestOf: (shop: Shop) => Request]>([
  ['SetTip', () => setTip({ tipAmount: '7.51', status })],
  ['AddVoucher', () => addPromoCode({ promoCode: 'TOVU10', status })],
  ['AddPoints', () => addPoints({ points: 10, status })],
  ['AddFreeDeliveryToken', () => addFreeDeliveryToken({ status })],
  ['UseRefundWallet', () => applyRefundWallet({ status })],
  [
    'SetScheduledDelivery',
    ({ store }) => {
      const slotId = selectAvailableDeliverySlots(store.getState()).at(-1)?.id ?? '';
      return setCheckoutOrderScheduledDelivery({ slotId, slotTitle: '', status });
    },
  ],
  ['AddAttributes', () => updateDeliveryNotes({ aptNumber: '7', riderNotes: '', status })],
  [
    'UpdateTaxDetails',
    () =>
      updateIdentificationInformation({
        documentType: IdType.Cpf,
        documentNumber: '52998224725',
        status,
      }),
  ],
  ['ValidateOrder', () => validateOrder({ status })],
])('a late response to %s leaves the next order as it is', async (operation, requestOf) => {
  const shop = await openCheckout();
  const { order, configuration } = shop.store.getState().checkout;
  const details = order.details && { ...order.details, id: 'next' };
  const { before, after } = await respondAfter(shop, operation, requestOf(shop), async () =>
    shop.store.dispatch(setCheckoutState({ order: { details }, configuration })),
  );
  expect(after.checkout.order).toEqual({ details });
  expect(after.checkout.errorNotification).toBeUndefined();
  expect(selectCartVoucher(after)).toBe(selectCartVoucher(before));
});

test.each<[operation: string, requestOf: (cardId: string) => Request | Promise<Request>]>([
  ['UpdateUser', () => updateUser({ birthDate: '14/03/1991', status })],
  [
    'AddPaymentMethod',
    async () => {
      const card = await encryptCardDetails('4111 1111 1111 1111', '12/40', '737', 'Ana');
      const holder = { cardHolderName: 'Ana', identityDocument: EXAMPLE_CPF };
      return addCard({ card, lastFour: '1111', ...holder, status });
    },
  ],
  ['DeleteStoredCard', (cardId) => deleteCard({ cardId, status })],
])(
  'a late response to %s changes neither the next customer, who is 16, nor their cards',
  async (operation, requestOf) => {
    const shop = await openCheckout();
    const [card] = shop.store.getState().checkout.availablePaymentMethods.savedCards;
    const request = await requestOf(card?.id ?? '');
    const { before, after } = await respondAfter(shop, operation, request, async () => {
      logOutUser();
      await signIn(shop.world, shop.store, 'Davi');
    });
    expect(after.user).toEqual(before.user);
    expect(after.user.firstName).toBe('Davi');
    expect(after.checkout).toEqual(before.checkout);
    expect(after.checkout.availablePaymentMethods.savedCards).toEqual([]);
  },
);

test('the end of a request from before the checkout does not end the wait for its own', () => {
  const arg = { status: CheckoutStatuses.SAVED_CARDS_LOADING };
  const { pending, rejected } = getAvailablePaymentMethods;
  const actions = [
    pending('old', arg),
    setCheckoutState({}),
    pending('new', arg),
    rejected(null, 'old', arg),
  ];
  const checkout = actions.reduce(checkoutSlice.reducer, checkoutSlice.getInitialState());
  expect(checkout.checkoutStatus).toEqual([{ requestId: 'new', ...arg }]);
});
