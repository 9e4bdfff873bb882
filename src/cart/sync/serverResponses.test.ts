import { expect, test } from 'vitest';
import type { Cart, ServerCart } from '../cartRecords';
import {
  extractCartDiscount,
  extractCartVoucherErrorFromCartMessages,
} from '../vouchers/voucherMessages';
import {
  formatLocalProductsMapToServerCartLineItems,
  formatServerCartLineItemsToProductsMap,
} from './serverLines';

const getBundleId = (sku: string) => (sku === 'milk' ? 'own' : '');

test('units come back from the server as they were sent', () => {
  const unit = {
    auctionId: 'auction',
    topSortRank: 7,
    resolvedBidId: 'bid',
    sourceScreen: 'HomeScreen',
    categories: [{ id: '1', title: 'Dairy' }],
    subCategories: [{ id: '1.1', title: 'Milk' }],
  };
  const cart: Cart = { milk: [{ ...unit, bundleId: 'b' }, unit], tea: [unit] };
  const lineItems = formatLocalProductsMapToServerCartLineItems(cart);
  expect(lineItems.map(({ quantity }) => quantity)).toEqual([1, 1, 1]);
  expect(
    formatServerCartLineItemsToProductsMap({ lineItems } as unknown as ServerCart, getBundleId),
  ).toEqual({
    milk: [
      { ...unit, sku: 'milk', bundleId: 'b' },
      { ...unit, sku: 'milk', bundleId: 'own' },
    ],
    tea: [{ ...unit, sku: 'tea' }],
  });
});

test('a unit of several categories names them all, a bare one none', () => {
  const categories = [
    { id: '1', title: 'Dairy' },
    { id: '2', title: 'Offers' },
  ];
  const [listed, bare] = formatLocalProductsMapToServerCartLineItems({
    milk: [{ categories }, {}],
  });
  expect(listed).toMatchObject({ categoryId: '1,2', categoryName: 'Dairy,Offers' });
  expect(bare?.categoryId).toBeUndefined();
  expect(bare?.properties?.map(({ name }) => name)).toEqual([
    'auctionId',
    'subCategoryId',
    'subCategoryName',
    'topSortRank',
    'resolvedBidId',
    'sourceScreen',
    'bundleId',
  ]);
});

const message = (type: string, externalErrorMessages: string | null) => ({
  type,
  externalErrorMessages,
  title: null,
  details: null,
});
const refusal = (...errors: unknown[]) => [
  message('Info', null),
  message('FAIL', JSON.stringify(errors)),
];
const notFound = { type: 'Internal Error', title: 'CouponNotFound' };

test.each([
  [
    'a message from the promotion engine is preferred',
    refusal(notFound, { type: 'error', details: 'Only today' }),
    { voucherErrorMessage: 'Only today' },
  ],
  [
    'its codes have texts of the app',
    refusal(null, notFound, { type: 'error', details: '' }),
    { voucherErrorType: 'CouponNotFound' },
  ],
  [
    'one without a code is a refusal too',
    refusal({ type: 'internal error' }),
    { voucherErrorType: 'UnknownError' },
  ],
  [
    'a cap alone is no error',
    refusal(
      { type: 'misc', title: 'maxcap', details: '9' },
      { type: 'MISC', title: 'MaxCap', details: '0.3' },
    ),
    { maxCap: 0.3 },
  ],
  ['what cannot be read is no error', [message('fail', 'oops')], {}],
  ['nor is anything but a list', [message('fail', '{"type":"error","details":"x"}')], {}],
  ['nor the absence of messages', null, {}],
])('a refused voucher: %s', (_case, messages, expected) => {
  expect(extractCartVoucherErrorFromCartMessages(messages)).toEqual(expected);
});

test('only a voucher counts as its discount', () => {
  const discount = (type: 'POINTS' | 'VOUCHER') => ({
    type,
    totalDiscountAmount: 5,
    subtotalCartDiscountAmount: null,
  });
  expect(extractCartDiscount([discount('POINTS')])).toBe(0);
  expect(extractCartDiscount([discount('POINTS'), discount('VOUCHER')])).toBe(5);
});
