import type { CartUnit, ProductLookup } from '../rules/bundleRules.ts';
import { type CartFigures, priceCart } from '../rules/cartPricing.ts';
import { type VoucherRefusal, redeemVoucher } from '../rules/vouchers.ts';
import { nowOf } from './clock.ts';
import { referralVoucher } from './referrals.ts';
import { type Hub, productOf } from './shop.ts';
import type { World } from './world.ts';

const maximumReached = {
  BR: 'Sua compra já tem o desconto máximo. Guarde o cupom para a próxima.',
  MX: 'Tu compra ya tiene el descuento máximo. Guarda el cupón para la próxima.',
};

const validFrom = {
  BR: (amount: number) => `Este cupom vale enquanto a compra somar R$ ${amount} ou mais.`,
  MX: (amount: number) => `Este cupón aplica mientras tu compra sume $${amount} o más.`,
};

export interface Quote {
  cart: CartFigures;
  voucherDiscount: number;
  /** The cap on all discounts, as a share of the price; null when it was not reached. */
  maximumShare: number | null;
  refusal?: VoucherRefusal;
  /** What the customer should know about the applied voucher; sent as messages of type "Info". */
  infos?: { type: 'Info'; title: string; details: string }[];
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
  const code = voucherCode.trim().toUpperCase();
  const voucher = world.vouchers.get(code) ?? referralVoucher(world, hub, code, customerId);
  const outcome = redeemVoucher(voucher, {
    cart,
    customerId,
    now: nowOf(world),
    maximumReachedText: maximumReached[hub.country],
  });
  if ('refusal' in outcome) return { ...free, refusal: outcome.refusal };
  const minimum = voucher?.minimumSubtotal;
  return {
    cart,
    voucherDiscount: outcome.discount,
    maximumShare: outcome.maximumShare,
    infos: minimum
      ? [{ type: 'Info', title: 'minimum subtotal', details: validFrom[hub.country](minimum) }]
      : [],
  };
}
