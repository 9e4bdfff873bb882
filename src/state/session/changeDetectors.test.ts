import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setCart, setCartProductsBeforeAutoUpdate } from '@/cart/cartSlice';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useDidCartChange, useDidHubChange } from './changeDetectors';
import { incrementIsCartAutoUpdated, incrementIsHubUpdated } from './sessionSlice';

const inAct = (change: () => unknown) => act(() => void change());

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a hub change lasts for seven seconds, and is reported to a component that mounts later', async () => {
  const { store, result, rerender } = await renderHookWithApp(useDidHubChange);
  expect(result.current).toBe(false);

  inAct(() => store.dispatch(incrementIsHubUpdated()));
  inAct(() => vi.advanceTimersByTime(6999));
  rerender();
  expect(result.current).toBe(true);
  inAct(() => vi.advanceTimersByTime(1));
  rerender();
  expect(result.current).toBe(false);
  expect(
    (await renderHookWithApp(useDidHubChange, { store, hasStack: false })).result.current,
  ).toBe(true);
});

test('a corrected cart names the products whose amount changed', async () => {
  const { store, result, rerender } = await renderHookWithApp(useDidCartChange);
  const before = ['Beans', 'Rice', 'Soap'].map((name) => ({
    name,
    sku: name,
    locations: [{}, {}],
  }));
  inAct(() => {
    store.dispatch(setCartProductsBeforeAutoUpdate(before));
    store.dispatch(setCart({ Beans: [{}], Rice: [{}, {}] }));
    store.dispatch(incrementIsCartAutoUpdated());
  });
  expect(result.current).toEqual({ didCartUpdate: true, adjustedItemNames: ['Beans', 'Soap'] });
  rerender();
  expect(result.current.didCartUpdate).toBe(false);
});
