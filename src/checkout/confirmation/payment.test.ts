import { screen } from '@testing-library/react';
import { afterEach, describe, expect, test, vi } from 'vitest';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { LOG } from '@/state/log/logger';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { AppStorage } from '@/state/storage/storage';
import { chooseNewCard } from '@/testing/chooseNewCard';
import { openCheckout } from '@/testing/openCheckout';
import { completedOrderOf } from '../listeners/checkoutEventAttributes';
import {
  addPoints,
  applyRefundWallet,
  setCheckoutOrderScheduledDelivery,
  setTip,
  updateIdentificationInformation,
  updateDeliveryNotes,
} from '../order/orderModifiers';
import { addPromoCode } from '../order/promoCodeActions';
import { getAvailablePaymentMethods } from '../payments/paymentMethodActions';
import { selectAvailablePaymentMethodList } from '../payments/paymentMethodList';
import {
  setCheckoutState,
  setCheckoutValidationErrors,
  setSelectedPaymentMethod,
  setSelectedPaymentMethodCvv,
  updateCheckoutOrderDetails,
} from '../state/checkoutActions';
import {
  CheckoutStatuses,
  type OrderFields,
  type PaymentMethodType,
} from '../state/checkoutRecords';
import { selectIsCheckoutLoading, selectIsPaying } from '../state/derivedSelectors';
import { confirmCheckout } from './confirmationActions';
import { process3dsResult, processOrder } from './processingActions';

const phone = vi.hoisted(() => ({ isIos: false }));
vi.mock('@/platform/constants', async (original) => ({
  ...(await original<object>()),
  get IS_IOS() {
    return phone.isIos;
  },
  get IS_ANDROID() {
    return !phone.isIos;
  },
}));

afterEach(() => {
  vi.useRealTimers();
  phone.isIos = false;
});

const CPF = '52998224725';
const PAYMENT_FAILED = expect.stringContaining('complete your payment');
const ORDER_CHANGED = expect.stringContaining('total or delivery time has changed');
const status = CheckoutStatuses.PAYING_FOR_ORDER;

async function begin(customer = 'Ana') {
  const shop = await openCheckout({ customer });
  const { dispatch, getState } = shop.store;
  vi.useFakeTimers({
    toFake: ['Date', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  clearRecordedCalls();
  const checkout = () => getState().checkout;
  const orderId = checkout().order.details?.id ?? '';
  const order = shop.world.orders.get(orderId);
  const person = shop.world.people.get(order?.personId ?? '');
  if (!order || !person) throw new Error('No order was created');
  const until = async (isDone: () => unknown) => {
    do {
      await shop.catchUp();
      await vi.advanceTimersByTimeAsync(100);
    } while (!isDone());
  };
  const isIdle = () => checkout().checkoutStatus.length === 0;
  // Between two steps of the confirmation no status is set for an instant.
  const settle = async () => {
    do {
      await until(isIdle);
      await vi.advanceTimersByTimeAsync(100);
    } while (!isIdle());
  };

  return {
    ...shop,
    dispatch,
    checkout,
    order,
    person,
    until,
    settle,
    placed: { nextScreen: 'OrderScreen', paramsToBePassed: { orderId, fromScreen: 'Checkout' } },
    cartSize: () => selectCartTotalQuantity(getState()),
    fault: (kind: string, operation: string, count = 1) =>
      shop.control('add-fault', { kind, operation, count }),
    choose(type: PaymentMethodType) {
      const methods = selectAvailablePaymentMethodList(getState());
      dispatch(setSelectedPaymentMethod(methods.find((method) => method.type === type)));
      if (type === 'card') dispatch(setSelectedPaymentMethodCvv('737'));
    },
    async addCard(number: string, cardHolderName?: string) {
      const outcome = await chooseNewCard(shop.store, number, cardHolderName);
      await settle();
      return outcome;
    },
    /** Confirms the order, presses `button` on the wallet's sheet, and waits for the end. */
    async confirm(button?: string) {
      await dispatch(confirmCheckout({ aptNumber: '42', riderNotes: '' }));
      if (button) {
        await until(() => screen.queryByRole('button', { name: button }));
        screen.getByRole('button', { name: button }).click();
      }
      await settle();
      return checkout().orderProcessingResult;
    },
  };
}

type Shop = Awaited<ReturnType<typeof begin>>;

const events = () => recordedCalls('analytics').map(({ operation }) => operation);
const argsOf = (name: string) =>
  recordedCalls('analytics').find(({ operation }) => operation === name)?.args;

async function makeFree({ person, dispatch }: Shop) {
  person.points = 100_000;
  await dispatch(addPoints({ points: 100_000, status }));
}

describe('an order is placed and the cart emptied', () => {
  test.each<[string, (shop: Shop) => unknown, string]>([
    ['by a saved card with its code', (shop) => shop.choose('card'), 'Visa'],
    ['by a new card', (shop) => shop.addCard('5555 4444 3333 1111'), 'Mastercard'],
    ['by PIX when nothing is chosen', () => {}, 'PIX'],
    ['by Click to Pay', (shop) => shop.choose('CTP'), 'Click to Pay'],
    ['for free', makeFree, '0_Amount'],
    [
      'by credit, whatever is chosen',
      async (shop) => {
        shop.choose('googlepay');
        shop.person.refundWallet = 1000;
        await shop.dispatch(applyRefundWallet({ status }));
      },
      '0_Amount',
    ],
  ])('%s', async (_name, prepare, method) => {
    const shop = await begin();
    await prepare(shop);
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.payment?.method).toBe(method);
    expect(shop.cartSize()).toBe(0);
  });
});

test('notes that the customer has deleted do not reach the rider', async () => {
  const shop = await begin();
  const notes = { aptNumber: '', riderNotes: 'Ring twice' };
  await shop.dispatch(updateDeliveryNotes({ ...notes, status }));
  await shop.dispatch(confirmCheckout({ ...notes, riderNotes: '' }));
  await shop.settle();
  expect(shop.order.attributes.map(({ value }) => value)).toEqual(['', '']);
});

test.each([
  ['PIX', 'card', 'PIX'],
  ['card', 'PIX', 'Visa'],
] as const)(
  'an order that was confirmed with %s is not paid by %s that is chosen before the payment',
  async (confirmed, later, method) => {
    const shop = await begin();
    shop.choose(confirmed);
    shop.intercept('ValidateOrder', (_operation, forward) => {
      shop.choose(later);
      return forward();
    });
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.payment?.method).toBe(method);
  },
);

test.each([
  ['googlepay', 'trackGooglePayUserCancelled'],
  ['applepay', 'trackApplePayUserCancelled'],
] as const)('%s: cancelling is no error, and paying then works', async (wallet, event) => {
  phone.isIos = wallet === 'applepay';
  const shop = await begin();
  shop.choose(wallet);
  expect(await shop.confirm('Cancel')).toBeUndefined();
  expect(shop.checkout().errorNotification).toBeUndefined();
  expect(events()).toContain(event);
  expect(shop.variablesOf('AddPaymentMethod')).toEqual([]);

  expect(await shop.confirm('Pay')).toEqual(shop.placed);
  expect(shop.variablesOf('AddPaymentMethod')).toEqual([
    { input: { adyenDigital: { kind: wallet, token: expect.stringMatching(/^{"signature"/) } } },
  ]);
});

test('closing the wallet does not forget the pending payment of an earlier order', async () => {
  const shop = await begin();
  const completedOrder = completedOrderOf(shop.store.getState());
  const earlier = { orderId: 'earlier', cart: {}, isPlus: false, completedOrder };
  await AppStorage.setUnsettledPayments([earlier]);
  shop.choose('googlepay');
  await shop.confirm('Cancel');
  expect(await AppStorage.getUnsettledPayments()).toMatchObject([{ orderId: 'earlier' }]);
});

test('a declined card keeps the cart, and another method then pays the same order', async () => {
  const shop = await begin();
  await shop.addCard('4000 0000 0000 0002');
  expect(await shop.confirm()).toEqual({ nextScreen: 'CheckoutPaymentFailedScreen' });
  expect([shop.order.stage, shop.cartSize()]).toEqual(['paymentFailed', 4]);
  expect(argsOf('trackCheckoutError')).toMatchObject([{ 'Checkout Error Type': 'Payment Failed' }]);
  shop.choose('card');
  expect(await shop.confirm()).toEqual(shop.placed);
});

describe('on a bad network the initiation is sent once', () => {
  test.each<[string, [kind: string, operation: string, count?: number][]]>([
    ['its response is lost', [['drop-after', 'initiateTovuPayment']]],
    ['polls fail, with all their retries', [['drop-before', 'PaymentStatus', 7]]],
    ['two polls are answered with errors', [['graphql-error', 'PaymentStatus', 2]]],
    ['a poll is answered with nothing', [['empty', 'PaymentStatus']]],
    ['no response names the store', [['empty', 'checkoutHubDataByCoordinatesFromHubConfig']]],
    [
      'its response is lost and the first polls fail',
      [
        ['drop-after', 'initiateTovuPayment'],
        ['http-500', 'PaymentStatus', 12],
      ],
    ],
  ])('and the customer sees the order when %s', async (_name, faults) => {
    const shop = await begin();
    shop.choose('card');
    for (const fault of faults) shop.fault(...fault);
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.checkout().errorNotification).toBeUndefined();
    expect(shop.variablesOf('initiateTovuPayment')).toHaveLength(1);
  });

  test('and fails when the server has refused it, and knows no payment', async () => {
    const shop = await begin();
    shop.fault('graphql-error', 'initiateTovuPayment');
    expect(await shop.confirm()).toBeUndefined();
    expect([shop.checkout().errorNotification, shop.cartSize()]).toEqual([PAYMENT_FAILED, 4]);
    expect(shop.variablesOf('PaymentStatus')).toHaveLength(3);
    expect(await shop.confirm()).toEqual(shop.placed);
  });

  test('nor again when the bank accepts a payment that the server has refused', async () => {
    const shop = await begin();
    shop.choose('card');
    let accept: () => unknown = () => {};
    shop.intercept('initiateTovuPayment', async (_operation, forward) => {
      accept = forward;
      return Response.json({ errors: [{ message: 'Down' }] });
    });
    expect(await shop.confirm()).toBeUndefined();
    await accept();
    await vi.advanceTimersByTimeAsync(5000);
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.charges).toHaveLength(1);
  });

  test('nor again when a refused request reaches the bank during the next attempt', async () => {
    const shop = await begin();
    await shop.addCard('4000 0000 0000 3220');
    let arrive: () => unknown = () => {};
    shop.intercept('initiateTovuPayment', async (_operation, forward) => {
      arrive = forward;
      return Response.json({ errors: [{ message: 'Down' }] });
    });
    expect(await shop.confirm()).toBeUndefined();
    shop.intercept('initiateTovuPayment', (_operation, forward) => forward());
    shop.intercept('ValidateOrder', async (_operation, forward) => {
      const response = await forward();
      await arrive();
      return response;
    });
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout().validationErrors).toEqual(['PAYMENT_PENDING']);
    expect(shop.order.charges).toHaveLength(1);
  });

  test.each([{ errors: [{ message: 'Down' }] }, { data: { initiateTovuPayment: null } }])(
    'when the bank has accepted it, but the response is %j',
    async (response) => {
      const shop = await begin();
      shop.choose('card');
      shop.intercept('initiateTovuPayment', async (_operation, forward) => {
        await forward();
        return Response.json(response);
      });
      expect(await shop.confirm()).toEqual(shop.placed);
      expect(shop.order.charges).toHaveLength(1);
    },
  );

  test.each<[string, number, () => Promise<Response>]>([
    ['the bank takes long', 0, () => new Promise(() => {})],
    ['the connection breaks first', 0, () => Promise.reject(new TypeError('Failed to fetch'))],
    ['a gateway gives up first', 3, async () => new Response('', { status: 504 })],
    ['the server gives up first', 6, async () => Response.json({ errors: [{ message: 'Late' }] })],
  ])('and the customer sees the order when %s', async (_name, seconds, respond) => {
    const shop = await begin();
    shop.choose('card');
    shop.intercept('initiateTovuPayment', async (_operation, forward) => {
      setTimeout(() => void forward(), 15_000);
      await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
      return respond();
    });
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.charges).toHaveLength(1);
  });

  test.each([
    ['PIX', 0],
    ['CTP', 8],
  ] as const)(
    'but for %s once more if it has been lost after %d s, which charges nothing by itself',
    async (type, seconds) => {
      const shop = await begin();
      shop.choose(type);
      const late: (() => unknown)[] = [];
      shop.intercept('initiateTovuPayment', async (_operation, forward) => {
        if (late.push(forward) > 1) return forward();
        await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
        throw new TypeError('Failed to fetch');
      });
      expect(await shop.confirm()).toEqual(shop.placed);
      await late[0]?.();
      expect(late).toHaveLength(2);
      expect(shop.order.charges).toHaveLength(1);
    },
  );

  test('and so for a PIX code that takes the server long to make', async () => {
    const shop = await begin();
    shop.intercept('initiateTovuPayment', async (_operation, forward) => {
      await new Promise((resolve) => setTimeout(resolve, 12_000));
      return forward();
    });
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.variablesOf('initiateTovuPayment')).toHaveLength(1);
  });

  test('and a refusal whose response is lost is still shown', async () => {
    const shop = await begin();
    shop.control('set-payments', { isAccepted: false });
    shop.fault('drop-after', 'initiateTovuPayment');
    expect(await shop.confirm()).toEqual({ nextScreen: 'CheckoutPaymentFailedScreen' });
  });
});

test.each([
  ['AddAttributes', 4 * 60],
  ['ValidateOrder', 4 * 60],
  ['initiateTovuPayment', 30],
  ['PaymentStatus', 30],
])(
  'the checkout can be left again when %s gets no response for %d s',
  async (operation, seconds) => {
    const shop = await begin();
    shop.intercept(operation, () => new Promise(() => {}));
    void shop.dispatch(confirmCheckout({ aptNumber: '42', riderNotes: '' }));
    await shop.until(() => shop.variablesOf(operation).length);
    expect(selectIsPaying(shop.store.getState())).toBe(true);
    await vi.advanceTimersByTimeAsync(seconds * 1000);
    expect(selectIsPaying(shop.store.getState())).toBe(false);
  },
);

describe('while the outcome of a payment is unknown', () => {
  async function giveUp(shop: Shop, kind = 'graphql-error') {
    shop.choose('card');
    shop.fault(kind, 'PaymentStatus', 300);
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout()).toMatchObject({
      validationErrors: ['PAYMENT_PENDING'],
      errorNotification: undefined,
    });
    shop.control('clear-faults');
  }

  test('confirming again leads to the paid order, although the store has closed', async () => {
    const shop = await begin();
    await giveUp(shop, 'drop-before');
    shop.control('set-doors', { doors: 'closed' });
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.variablesOf('initiateTovuPayment')).toHaveLength(1);
    expect(shop.cartSize()).toBe(0);
  });

  test('the button stays busy during a slow response, so that nobody confirms twice', async () => {
    const shop = await begin();
    await giveUp(shop);
    shop.fault('delay', 'PaymentStatus');
    void shop.dispatch(confirmCheckout({ aptNumber: '', riderNotes: '' }));
    await vi.advanceTimersByTimeAsync(1000);
    expect(selectIsCheckoutLoading(shop.store.getState())).toBe(true);
    await shop.settle();
    expect(shop.checkout().orderProcessingResult).toEqual(shop.placed);
  });

  test('no other method can pay the order while the bank has not decided', async () => {
    const shop = await begin();
    await shop.addCard('4000 0000 0000 3220');
    expect(await shop.confirm()).toBeUndefined();
    const polls = shop.variablesOf('PaymentStatus').length;
    shop.choose('PIX');
    shop.dispatch(setCheckoutValidationErrors([]));
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout().validationErrors).toEqual(['PAYMENT_PENDING']);
    expect(shop.variablesOf('PaymentStatus')).toHaveLength(polls + 1);
  });

  test('it can be paid once the first request can no longer arrive', async () => {
    const shop = await begin();
    shop.fault('drop-before', 'initiateTovuPayment');
    await giveUp(shop);
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout().validationErrors).toEqual(['PAYMENT_PENDING']);
    await vi.advanceTimersByTimeAsync(5 * 60_000);
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.payment?.method).toBe('Visa');
  });
});

test('a 3-D Secure result whose responses are all lost is found by its status', async () => {
  const shop = await begin();
  await shop.addCard('4000 0000 0000 3220');
  await shop.confirm();
  shop.fault('drop-after', 'SubmitAdditionalDetails', 3);
  void shop.dispatch(process3dsResult({ redirectResult: 'passed', status }));
  await shop.settle();
  expect(shop.checkout().orderProcessingResult).toEqual(shop.placed);
});

test('a new card whose response is lost is not taken for another one that was stored unnoticed', async () => {
  const shop = await begin();
  shop.fault('drop-after', 'AddPaymentMethod', 2);
  shop.fault('graphql-error', 'getPaymentMethods');
  expect((await shop.addCard('4000 0000 0000 0002')).meta.requestStatus).toBe('rejected');
  expect((await shop.addCard('5555 4444 3333 1111')).payload).toMatchObject({ lastFour: '1111' });
});

test.each([
  ['drop-after', 'AddPaymentMethod', 'fulfilled', 3],
  ['drop-before', 'AddPaymentMethod', 'rejected', 2],
  ['graphql-error', 'getPaymentMethods', 'fulfilled', 3],
])('adding a card with a %s of %s is %s', async (kind, operation, outcome, cards) => {
  const shop = await begin();
  shop.fault(kind, operation);
  expect((await shop.addCard('4111 1111 1111 1111')).meta.requestStatus).toBe(outcome);
  expect(shop.checkout().availablePaymentMethods.savedCards).toHaveLength(cards);
});

test.each(['PIX', 'CTP'] as const)(
  'a lost response to adding %s does not stop the payment',
  async (type) => {
    const shop = await begin();
    shop.choose(type);
    shop.fault('drop-after', 'AddPaymentMethod');
    expect(await shop.confirm()).toEqual(shop.placed);
    expect(shop.order.charges).toHaveLength(1);
  },
);

test('a card that was not saved is not mistaken for an older one that had not loaded yet', async () => {
  const shop = await begin();
  shop.fault('graphql-error', 'getPaymentMethods');
  shop.dispatch(setCheckoutState({ order: shop.checkout().order }));
  await shop.settle();
  shop.fault('drop-before', 'AddPaymentMethod');
  expect((await shop.addCard('4111 1111 1111 1111')).meta.requestStatus).toBe('rejected');
});

test("signing out forgets the customer's cards and the typed security code", async () => {
  const shop = await begin();
  shop.choose('card');
  shop.dispatch(setIsLoggedIn(false));
  expect(JSON.stringify(shop.checkout())).not.toMatch(/Visa|"737"/);
});

test('a free order whose responses are all lost is found by its status', async () => {
  const shop = await begin();
  await makeFree(shop);
  shop.fault('drop-after', 'UpdateOrderStatus', 3);
  expect(await shop.confirm()).toEqual(shop.placed);
});

test.each([null, '', 'n/a'])(
  'an order with the total %j is not placed free',
  async (totalPrice) => {
    const shop = await begin();
    const details = shop.checkout().order.details as OrderFields;
    shop.dispatch(updateCheckoutOrderDetails({ ...details, totalPrice }));
    await shop.dispatch(processOrder({ status, payment: {} }));
    expect(shop.checkout().errorNotification).toEqual(PAYMENT_FAILED);
    expect(shop.variablesOf('UpdateOrderStatus')).toEqual([]);
  },
);

test.each([
  ['a%2Bb', 'OrderScreen', undefined],
  ['refused', 'CheckoutPaymentFailedScreen', ''],
  [
    'not-authenticated',
    'CheckoutPaymentFailedScreen',
    "Your 3D Secure authentication wasn't finished successfully.",
  ],
])(
  'a payment stays pending until the 3-D Secure result %s settles it',
  async (redirectResult, nextScreen, message) => {
    const shop = await begin();
    await shop.addCard('4000 0000 0000 3220');
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout().validationErrors).toEqual(['PAYMENT_PENDING']);

    await shop.dispatch(process3dsResult({ redirectResult, status }));
    expect(shop.checkout().orderProcessingResult).toEqual(
      message === undefined ? shop.placed : { nextScreen, paramsToBePassed: { message } },
    );
    expect(shop.variablesOf('SubmitAdditionalDetails')).toMatchObject([
      { payload: { details: { redirectResult: decodeURIComponent(redirectResult) } } },
    ]);
  },
);

describe('nothing is paid', () => {
  const schedule = ({ dispatch, checkout }: Shop) => {
    const slotId = checkout().availableDeliverySlots[0]?.id ?? '';
    return dispatch(setCheckoutOrderScheduledDelivery({ slotId, slotTitle: 'Soon', status }));
  };
  const setStock = (shop: Shop, index: number, quantity: number) =>
    shop.control('set-stock', { sku: shop.products[index]?.sku, quantity });

  test.each<[string, (shop: Shop) => unknown, object]>([
    [
      'when the store has closed',
      (shop) => shop.control('set-doors', { doors: 'closed' }),
      { storeStatus: 'CLOSED', validationErrors: [] },
    ],
    [
      'when the order cannot be validated',
      (shop) => shop.fault('graphql-error', 'ValidateOrder'),
      { errorNotification: expect.stringContaining('Something went wrong') },
    ],
    [
      'when the slot is lost',
      async (shop) => {
        await schedule(shop);
        shop.control('advance-clock', { minutes: 24 * 60 });
      },
      {
        validationErrors: ['SLOT_UNAVAILABLE'],
        errorNotification: expect.stringContaining('time slot you chose'),
      },
    ],
    [
      'when the slot and the voucher are lost',
      async (shop) => {
        await schedule(shop);
        await shop.dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
        Object.assign(shop.world.vouchers.get('TOVU10') ?? {}, { usesLeft: 0 });
        shop.control('advance-clock', { minutes: 24 * 60 });
      },
      {
        validationErrors: ['SLOT_UNAVAILABLE'],
        errorNotification: expect.stringMatching(
          /time slot you chose.*\n.*promo code is no longer/,
        ),
      },
    ],
    [
      'when stock has fallen',
      (shop) => setStock(shop, 0, 1),
      {
        validationErrors: ['INVENTORY_UPDATED'],
        order: { details: { lastMessage: expect.stringMatching(/updated: \w/) } },
      },
    ],
    [
      'when the response that reports fallen stock is lost',
      (shop) => {
        setStock(shop, 0, 1);
        shop.fault('drop-after', 'ValidateOrder');
      },
      { validationErrors: ['INVENTORY_UPDATED'] },
    ],
    [
      'when the response that reports a lost slot is lost',
      async (shop) => {
        await schedule(shop);
        shop.control('advance-clock', { minutes: 24 * 60 });
        shop.fault('drop-after', 'ValidateOrder');
      },
      { validationErrors: ['SLOT_UNAVAILABLE'] },
    ],
    [
      'when everything has sold out',
      (shop) => [0, 1].map((index) => setStock(shop, index, 0)),
      { validationErrors: ['INVENTORY_NOT_AVAILABLE'] },
    ],
    [
      'when the voucher is lost',
      async ({ dispatch, world }) => {
        await dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
        Object.assign(world.vouchers.get('TOVU10') ?? {}, { usesLeft: 0 });
      },
      {
        validationErrors: [],
        errorNotification: expect.stringContaining('promo code is no longer'),
      },
    ],
    [
      'when the voucher is lost, which had stopped taking anything off before',
      async ({ dispatch, world }) => {
        await dispatch(addPromoCode({ promoCode: 'TOVU10', status }));
        Object.assign(world.vouchers.get('TOVU10') ?? {}, { usesLeft: 0 });
        await dispatch(setTip({ tipAmount: '5', status }));
      },
      {
        validationErrors: [],
        errorNotification: expect.stringContaining('promo code is no longer'),
      },
    ],
    [
      'when the tip that the customer has chosen never reached the order',
      ({ dispatch, fault, settle }) => {
        fault('drop-before', 'SetTip', 3);
        void dispatch(setTip({ tipAmount: '5', status }));
        return settle();
      },
      { errorNotification: ORDER_CHANGED, order: { details: { tip: '5.00' } } },
    ],
    [
      'when only the points that the order takes have changed',
      async (shop) => {
        await makeFree(shop);
        await shop.dispatch(setTip({ tipAmount: '5', status }));
        const { deliveryConfiguration } = shop.world.hubs.get(shop.order.hubId) ?? {};
        Object.assign(deliveryConfiguration ?? {}, { value: 35 });
      },
      { validationErrors: [], errorNotification: ORDER_CHANGED },
    ],
    [
      'when credit has been spent elsewhere',
      async (shop) => {
        await shop.dispatch(applyRefundWallet({ status }));
        shop.person.refundWallet = 1;
      },
      { validationErrors: [], errorNotification: ORDER_CHANGED },
    ],
    [
      'when credit has come in',
      async (shop) => {
        await shop.dispatch(applyRefundWallet({ status }));
        shop.person.refundWallet += 1;
      },
      { validationErrors: [], errorNotification: ORDER_CHANGED },
    ],
    [
      'when the confirmed card has been deleted on another phone',
      (shop) => {
        shop.choose('card');
        shop.intercept('ValidateOrder', async (_operation, forward) => {
          shop.person.paymentMethods = [];
          await shop.dispatch(getAvailablePaymentMethods({ status }));
          return forward();
        });
      },
      { errorNotification: expect.stringContaining('no longer available') },
    ],
    [
      'when the security code is too short',
      (shop) => {
        shop.choose('card');
        shop.dispatch(setSelectedPaymentMethodCvv('73'));
      },
      { validationErrors: ['VALID_CVV_MISSING'] },
    ],
    [
      'when the notes cannot be saved',
      (shop) => shop.fault('graphql-error', 'AddAttributes'),
      { errorNotification: expect.stringContaining('Something went wrong') },
    ],
  ])('%s', async (_name, change, expected) => {
    const shop = await begin();
    await change(shop);
    expect(await shop.confirm()).toBeUndefined();
    expect(shop.checkout()).toMatchObject(expected);
    expect(shop.variablesOf('initiateTovuPayment')).toEqual([]);
  });

  const tip = ({ dispatch }: Shop) => dispatch(setTip({ tipAmount: '5', status }));
  test.each([
    ['SetTip', '42', tip],
    ['SetTip', '', tip],
    ['SetScheduledDelivery', '42', schedule],
    ['SetScheduledDelivery', '', schedule],
  ])(
    'until the customer has seen a %s whose response was lost, with the apartment "%s"',
    async (operation, aptNumber, change) => {
      const shop = await begin();
      shop.fault('drop-after', operation, 3);
      // Otherwise the customer sees the change at once.
      shop.fault('drop-before', 'getOrder', 3);
      void change(shop);
      await shop.settle();
      await shop.dispatch(confirmCheckout({ aptNumber, riderNotes: '' }));
      await shop.settle();
      expect(shop.variablesOf('initiateTovuPayment')).toEqual([]);
      expect(shop.checkout()).toMatchObject({
        validationErrors: [],
        errorNotification: ORDER_CHANGED,
      });
      expect(await shop.confirm()).toEqual(shop.placed);
    },
  );

  test.each([
    ['googlepay', false],
    ['applepay', true],
  ] as const)('when the amount has changed while %s showed it', async (wallet, isIos) => {
    phone.isIos = isIos;
    const shop = await begin();
    await shop.dispatch(applyRefundWallet({ status }));
    shop.choose(wallet);
    shop.intercept('ValidateOrder', (_operation, forward) => {
      if (shop.variablesOf('ValidateOrder').length > 1) shop.person.refundWallet = 0;
      return forward();
    });
    expect(await shop.confirm('Pay')).toBeUndefined();
    expect(shop.checkout().errorNotification).toEqual(ORDER_CHANGED);
    expect(shop.variablesOf('initiateTovuPayment')).toEqual([]);
  });

  test('but an order is to which the server has added an attribute of its own', async () => {
    const shop = await begin();
    shop.intercept('ValidateOrder', async (_operation, forward) => {
      const { data } = await (await forward()).json();
      data.validateOrder.order.attributes.push({ name: 'checkedAt', value: String(Date.now()) });
      return Response.json({ data });
    });
    expect(await shop.confirm()).toEqual(shop.placed);
  });

  test.each<[string, (shop: Shop) => unknown]>([
    ['the store has closed', (shop) => shop.control('set-doors', { doors: 'closed' })],
    [
      'nobody knows whether it is open',
      (shop) => shop.fault('graphql-error', 'checkoutHubDataByCoordinatesFromHubConfig'),
    ],
  ])('but a scheduled order is, although %s', async (_reason, happen) => {
    const shop = await begin();
    await schedule(shop);
    happen(shop);
    expect(await shop.confirm()).toEqual(shop.placed);
  });
});

test("a first order's events come in order, and still see the cart", async () => {
  const shop = await begin('Bruno');
  await shop.confirm();
  expect(events().filter((name) => /Checkout|Order|Payment/.test(name))).toEqual([
    'trackCheckoutActionButtonTappedFirstTime',
    'trackCheckoutActionButtonTapped',
    'trackCheckoutConfirmed',
    'trackContinueToPaymentClicked',
    'trackOrderCompletedFirstTime',
    'trackOrderCompleted',
  ]);
  const [attributes, skus] = argsOf('trackOrderCompleted') ?? [];
  expect(attributes).toMatchObject({ 'Number of SKUs': 4, 'Payment Method': 'PIX' });
  expect(skus).toHaveLength(4);
});

test('no card data, token or document number reaches a log, an event or the storage', async () => {
  const shop = await begin();
  const loggers = (['debug', 'info', 'warn', 'error'] as const).map((level) =>
    vi.spyOn(LOG, level),
  );
  expect((await shop.addCard('4111 1111 1111 1111', 'Refused Holder')).type).toMatch(/rejected/);
  await shop.addCard('4111 1111 1111 1111');
  const document = { documentType: 'cpf', documentNumber: CPF, status } as const;
  shop.fault('graphql-error', 'UpdateTaxDetails');
  await shop.dispatch(updateIdentificationInformation(document));
  await shop.dispatch(updateIdentificationInformation(document));
  void shop.dispatch(process3dsResult({ redirectResult: 'bank-secret', status }));
  await shop.settle();
  shop.choose('googlepay');
  shop.fault('graphql-error', 'AddPaymentMethod');
  await shop.confirm('Pay');
  shop.choose('card');
  shop.fault('graphql-error', 'initiateTovuPayment');
  await shop.confirm();
  expect(await shop.confirm()).toEqual(shop.placed);
  await vi.advanceTimersByTimeAsync(10_000);

  const log = JSON.stringify(loggers.map(({ mock }) => mock.calls));
  expect(log).toMatch(/Error occured: checkout\/addCard\/rejected.*?\*{7}4725/);
  const stored = Object.keys(localStorage).map((key) => localStorage.getItem(key));
  const everything = log + JSON.stringify([recordedCalls(), stored]);
  // "eyJhbGciOiJSU0E" begins every encrypted field.
  expect(everything).not.toMatch(/4111 ?1111|"737\\*"|eyJhbGciOiJSU0E|signature|bank-secret/);
  expect(everything).not.toContain(CPF);
});
