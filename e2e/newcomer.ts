import { expect } from 'vitest';
import type { RunningServer } from '../server/http/listen.ts';
import { personOf } from '../server/world/orders.ts';
import { skuOf } from './carts.ts';
import { onlyOrder } from './orders.ts';

// What the newcomer's road must lead to, in the browser and on the phones alike.

export const BREAD = 'Pão Francês';
export const YOGURT = 'Iogurte Grego Orvália';

/** 2 breads at 4.99, and 4 yogurts at 4.99 less 20 %. */
export const SUBTOTAL = 25.95;
export const SUBTOTAL_WITH_VOUCHER = 23.35;

/** Ordering again adds one unit of each product. */
export const REORDER_SUBTOTAL = 9.98;

export const DELIVERY_LABELS = [
  ['inDelivery', 'A caminho'],
  ['arrived', 'O entregador chegou'],
  ['delivered', 'Pedido entregue'],
] as const;

export function expectNewcomerOrder(server: RunningServer) {
  const { world } = server;
  const order = onlyOrder(server);
  const [bread, yogurt] = [skuOf(world, BREAD), skuOf(world, YOGURT)];
  expect(order).toMatchObject({
    units: [bread, bread, yogurt, yogurt, yogurt, yogurt].map((sku) => ({ sku })),
    voucherCode: 'TOVU10',
    payment: { method: 'PIX' },
    bill: { deliveryFee: 9.9, tip: 2.34, cashPayment: 35.59 },
    shippingAddress: { firstName: 'Lia', address1: expect.stringContaining('Rua Augusta') },
  });
  expect(personOf(world, order).addresses).toMatchObject([{ street: '1500', aptNumber: '12' }]);
}

export function expectNewcomerRating(server: RunningServer) {
  const order = onlyOrder(server);
  const products = [{ sku: skuOf(server.world, YOGURT), affectedOrderQuantity: 1 }];
  expect(order.rating).toEqual({ status: 'Rated', rating: 3 });
  expect(order.supportRequests).toMatchObject([
    { productIssues: { issues: [{ type: 'Temperature', products }] } },
  ]);
}
