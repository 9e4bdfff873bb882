import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setupStore } from '@/app/store';
import { setCart, setCartProductsBeforeAutoUpdate } from '@/cart/cartSlice';
import { incrementIsAddressUpdated } from '../hub/hubSlice';
import { useDidAddressChange, useDidCartChange, useDidHubChange } from './changeDetectors';
import { incrementIsCartAutoUpdated, incrementIsHubUpdated } from './sessionSlice';

function renderWithStore<Result>(hook: () => Result) {
  const store = setupStore();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>{children}</Provider>
  );
  return { store, wrapper, ...renderHook(hook, { wrapper }) };
}

const happens = (change: () => unknown) => act(() => void change());

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('a hub change lasts for seven seconds, also for who mounts within the run', () => {
  const { store, wrapper, result, rerender } = renderWithStore(useDidHubChange);
  expect(result.current).toBe(false);

  happens(() => store.dispatch(incrementIsHubUpdated()));
  happens(() => vi.advanceTimersByTime(6999));
  rerender();
  expect(result.current).toBe(true);
  happens(() => vi.advanceTimersByTime(1));
  rerender();
  expect(result.current).toBe(false);
  expect(renderHook(useDidHubChange, { wrapper }).result.current).toBe(true);
});

test('an address change shows in one render, and never on mount', () => {
  const { store, wrapper, result, rerender } = renderWithStore(useDidAddressChange);
  happens(() => store.dispatch(incrementIsAddressUpdated()));
  expect(result.current).toBe(true);
  rerender();
  expect(result.current).toBe(false);
  expect(renderHook(useDidAddressChange, { wrapper }).result.current).toBe(false);
});

test('a corrected cart names the products whose amount changed', () => {
  const { store, result, rerender } = renderWithStore(useDidCartChange);
  const before = ['Beans', 'Rice', 'Soap'].map((name) => ({
    name,
    sku: name,
    locations: [{}, {}],
  }));
  happens(() => {
    store.dispatch(setCartProductsBeforeAutoUpdate(before));
    store.dispatch(setCart({ Beans: [{}], Rice: [{}, {}] }));
    store.dispatch(incrementIsCartAutoUpdated());
  });
  expect(result.current).toEqual({ didCartUpdate: true, adjustedItemNames: ['Beans', 'Soap'] });
  rerender();
  expect(result.current.didCartUpdate).toBe(false);
});
