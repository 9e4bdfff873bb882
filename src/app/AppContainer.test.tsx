import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { connectServer } from '@/testing/connectServer';
import { renderWithApp } from '@/testing/renderWithApp';
import { AppContainer } from './AppContainer';

beforeEach(() => {
  vi.useFakeTimers();
  connectServer().world.isOnline = false;
});
afterEach(() => {
  vi.useRealTimers();
});

async function leaveAndReturn() {
  for (const state of ['hidden', 'visible']) {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  }
  return JSON.parse(localStorage.getItem('hiddenCampaignsKey') ?? 'null');
}

const start = (isAnimationFinished = false) =>
  renderWithApp(<AppContainer isAnimationFinished={isAnimationFinished} />, { hasStack: false });

test('hidden campaigns survive leaving the app before the session is restored', async () => {
  localStorage.setItem('hiddenCampaignsKey', '{"summer":true}');
  const { store } = await start();
  expect(await leaveAndReturn()).toEqual({ summer: true });

  await act(() => vi.advanceTimersByTimeAsync(20_000));
  act(() => void store.dispatch(setHiddenCampaigns({ summer: true, eggs: true })));
  expect(await leaveAndReturn()).toEqual({ summer: true, eggs: true });
});

test('a start that outlasts the splash shows that it goes on', async () => {
  await start(true);
  screen.getByRole('progressbar');
  await act(() => vi.advanceTimersByTimeAsync(20_000));
  screen.getByTestId('address-screen');
  expect(screen.queryByRole('progressbar')).toBeNull();
});
