import { expect, test } from 'vitest';
import type { Cart } from '../cartRecords';
import { type WholeCart, switchCarts } from './switchCarts';

const whole = (units: Cart): WholeCart => ({ units, soldOutProducts: {} });
const own = { sourceScreen: 'Home' };
const carried = { ...own, isCarriedOver: true };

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
  expect(switchCarts({ open: whole(open), waiting: whole(waiting) }, true)).toEqual({
    open: whole(nextOpen),
    waiting: whole(nextWaiting),
  });
});

test.each<[string, before: Cart, after: Cart]>([
  [
    'it returns',
    { milk: [carried, own], jam: [own] },
    { tea: [own], milk: [own, carried], jam: [carried] },
  ],
  ['it has a cart of its own', { jam: [own] }, { tea: [own] }],
])('when the app itself changes the assortment, and %s', (_case, open, nextOpen) => {
  const carts = { open: whole(open), waiting: whole({ tea: [own] }) };
  expect(switchCarts(carts, false).open).toEqual(whole(nextOpen));
});

test.each<[string, waiting: Cart, next: object]>([
  ['has a cart of its own, they wait', { tea: [own] }, { soldOutProducts: { jam: 'Jam' } }],
  [
    'has none, they come along with the units',
    {},
    { voucher: 'TOVU10', soldOutProducts: { jam: 'Jam', cocoa: 'Cocoa' } },
  ],
])('where the other assortment %s: voucher and what has sold out', (_case, units, next) => {
  const open = { units: { milk: [own] }, voucher: 'TOVU10', soldOutProducts: { cocoa: 'Cocoa' } };
  const waiting = { units, soldOutProducts: { jam: 'Jam' } };
  const carts = switchCarts({ open, waiting }, true);
  expect(carts.open).toMatchObject(next);
  expect(carts.waiting.voucher).toBe('TOVU10');
});
