import type { CartUnit, ProductLookup } from '../rules/bundleRules.ts';
import { type CartFigures, priceCart } from '../rules/cartPricing.ts';
import { type VoucherRefusal, redeemVoucher } from '../rules/vouchers.ts';
import { nowOf } from './clock.ts';
import { type Hub, productOf } from './shop.ts';
import type { World } from './world.ts';

const maximumReached = {
  BR: 'Sua compra já tem o desconto máximo. Guarde o cupom para a próxima.',
  MX: 'Tu compra ya tiene el descuento máximo. Guarda el cupón para la próxima.',
};

export interface Quote {
  cart: CartFigures;
  voucherDiscount: number;
  /** The cap on all discounts, as a share of the price; null when it was not reached. */
  maximumShare: number | null;
  refusal?: VoucherRefusal;
}

/** Prices units at a hub, with an optional voucher. Shared by the cart and the order. */
export function quote(
  world: World,
  hub: Hub,
  units: CartUnit[],
  voucherCode?: string | null,
  customerId?: string,
  offerOf: ProductLookup = (sku) => productOf(world, hub.id, sku),
): Quote {
  const bundles = world.bundles.filter((bundle) => bundle.hubId === hub.id);
  const cart = priceCart(units, bundles, offerOf);
  const free = { cart, voucherDiscount: 0, maximumShare: null };
  if (!voucherCode) return free;
  const outcome = redeemVoucher(world.vouchers.get(voucherCode.trim().toUpperCase()), {
    cart,
    customerId,
    now: nowOf(world),
    maximumReachedText: maximumReached[hub.country],
  });
  if ('refusal' in outcome) return { ...free, refusal: outcome.refusal };
  return { cart, voucherDiscount: outcome.discount, maximumShare: outcome.maximumShare };
}
