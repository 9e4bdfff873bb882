import { expect, test } from 'vitest';
import type { Cart } from '../cartRecords';
import { isVoucherLeft, switchCarts } from './switchCarts';

const own = { sourceScreen: 'Home' };
const carried = { ...own, carriedOver: 'withVoucher' } as const;
const addedThere = { ...own, carriedOver: 'withoutVoucher' } as const;

test.each<[string, before: [open: Cart, waiting: Cart], after: [open: Cart, waiting: Cart]]>([
  ['two carts change places', [{ milk: [own] }, { tea: [own] }], [{ tea: [own] }, { milk: [own] }]],
  ['a cart comes along into an empty one', [{ milk: [own] }, {}], [{ milk: [carried] }, {}]],
  ['it returns with its assortment', [{ milk: [carried] }, {}], [{ milk: [own] }, {}]],
  [
    'what was not sold there meanwhile has waited for it',
    [{ milk: [carried] }, { tea: [own], milk: [own] }],
    [{ tea: [own], milk: [own, own] }, {}],
  ],
  [
    'what was added there stays there',
    [{ milk: [carried, own], jam: [own] }, {}],
    [{ milk: [own] }, { milk: [own], jam: [own] }],
  ],
  ['two empty carts stay empty', [{}, {}], [{}, {}]],
])('%s', (_case, [open, waiting], [nextOpen, nextWaiting]) => {
  expect(switchCarts({ open, waiting }, true)).toEqual({ open: nextOpen, waiting: nextWaiting });
});

test.each<[string, before: Cart, after: Cart]>([
  [
    'it returns',
    { milk: [carried, own], jam: [own] },
    { tea: [own], milk: [own, addedThere], jam: [addedThere] },
  ],
  ['it has a cart of its own', { jam: [own] }, { tea: [own] }],
])('when the app itself changes the assortment, and %s', (_case, open, nextOpen) => {
  expect(switchCarts({ open, waiting: { tea: [own] } }, false).open).toEqual(nextOpen);
});

test('a voucher stays with its units when what was added on a trip returns to the other cart', () => {
  const away = switchCarts({ open: { milk: [own] }, waiting: {} }, false);
  const home = switchCarts({ ...away, open: { ...away.open, tea: [own] } }, false);
  expect(Object.keys(home.open)).toEqual(['milk', 'tea']);
  const look = switchCarts(home, true);
  expect(Object.keys(look.open)).toEqual(['tea']);
  expect(isVoucherLeft(home, look)).toBe(true);
});
