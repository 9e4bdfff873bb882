import { act, waitFor } from '@testing-library/react';
import { expect } from 'vitest';
import { selectCartProducts } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import { useCreateOrder } from '@/checkout/creation/useCreateOrder';
import { selectIsCheckoutLoading } from '@/checkout/state/derivedSelectors';
import { selectHubId } from '@/state/hub/hubSelectors';
import { unitLimit } from '../../server/rules/bundleRules.ts';
import { openShop } from './openShop';
import { renderHookWithApp } from './renderWithApp';

type ShopOptions = Parameters<typeof openShop>[0];

/** An open shop whose cart holds two units each of two plain products, with `useCreateOrder`. */
export async function openCart(options?: ShopOptions) {
  const shop = await openShop({ customer: 'Ana', ...options });
  const { store, world } = shop;
  shop.control('set-doors', { doors: 'open' });
  const hubId = selectHubId(store.getState());
  const bundled = JSON.stringify(world.bundles);
  const products = [...(world.offers.get(hubId)?.values() ?? [])]
    .filter((offer) => unitLimit(offer) >= 4 && offer.amount > 10)
    .filter(({ sku, product }) => !product.alcohol && !bundled.includes(sku))
    .slice(0, 2);
  store.dispatch(setCart(Object.fromEntries(products.map(({ sku }) => [sku, [{}, {}]]))));

  const hook = await renderHookWithApp(useCreateOrder, { store });
  await waitFor(() => expect(hook.result.current.createOrderLoading).toBe(false));
  async function createOrder(skipsVerification?: boolean) {
    const items = selectCartProducts(store.getState());
    // Caught inside `act`, which does not flush the hook's state when its callback rejects.
    const outcome = await act(() =>
      hook.result.current.createOrder(items, skipsVerification).catch((error: Error) => error),
    );
    await waitFor(() => expect(selectIsCheckoutLoading(store.getState())).toBe(false));
    return outcome;
  }
  return { ...shop, products, hook, createOrder };
}

/** `openCart`, with the order created and the checkout's first loads done. */
export async function openCheckout(options?: ShopOptions) {
  const { hook, createOrder, ...shop } = await openCart(options);
  await createOrder();
  hook.unmount();
  return shop;
}
