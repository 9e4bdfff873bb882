import { act, waitFor } from '@testing-library/react';
import { expect, vi } from 'vitest';
import { selectCartProducts } from '@/cart/cartSelectors';
import { setCart } from '@/cart/cartSlice';
import type { CreateOrderNavigationState } from '@/checkout/creation/createOrder';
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

  const onDone = vi.fn<(outcome: CreateOrderNavigationState) => void>();
  const onError = vi.fn<(error: unknown) => void>();
  const hook = await renderHookWithApp(() => useCreateOrder({ onDone, onError }), { store });
  const isReady = () => expect(hook.result.current.createOrderLoading).toBe(false);
  await waitFor(isReady);
  /** Resolves to what the request has led to, or to its error. */
  async function createOrder(skipsVerification?: boolean) {
    const items = selectCartProducts(store.getState());
    onDone.mockClear();
    onError.mockClear();
    act(() => hook.result.current.createOrder(items, skipsVerification));
    await waitFor(isReady);
    await waitFor(() => expect(selectIsCheckoutLoading(store.getState())).toBe(false));
    return (onDone.mock.lastCall ?? onError.mock.lastCall)?.[0];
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
