import type { CartUnit } from '../rules/bundleRules.ts';
import { type CartFigures, priceCart } from '../rules/cartPricing.ts';
import { type VoucherRefusal, redeemVoucher } from '../rules/vouchers.ts';
import { type Hub, productOf } from './shop.ts';
import type { World } from './world.ts';

const maximumReached = {
  BR: 'Sua compra já tem o desconto máximo. Guarde o cupom para a próxima.',
  MX: 'Tu compra ya tiene el descuento máximo. Guarda el cupón para la próxima.',
};

export interface Quote {
  cart: CartFigures;
  voucherDiscount: number;
  /** The share at which all discounts together were stopped; null below it. */
  maximumShare: number | null;
  refusal?: VoucherRefusal;
}

/** What some units cost at a hub, with a voucher or without: one answer for cart and order. */
export function quote(
  world: World,
  hub: Hub,
  units: CartUnit[],
  voucherCode?: string | null,
  customerId?: string,
): Quote {
  const bundles = world.bundles.filter((bundle) => bundle.hubId === hub.id);
  const cart = priceCart(units, bundles, (sku) => productOf(world, hub.id, sku));
  const free = { cart, voucherDiscount: 0, maximumShare: null };
  if (!voucherCode) return free;
  const outcome = redeemVoucher(world.vouchers.get(voucherCode.trim().toUpperCase()), {
    cart,
    customerId,
    now: Date.now(),
    maximumReachedText: maximumReached[hub.country],
  });
  if ('refusal' in outcome) return { ...free, refusal: outcome.refusal };
  return { cart, voucherDiscount: outcome.discount, maximumShare: outcome.maximumShare };
}
