import { act } from '@testing-library/react';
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

const start = () =>
  renderWithApp(<AppContainer isAnimationFinished={false} />, { hasStack: false });

test('hidden campaigns survive leaving the app before the session is restored', async () => {
  localStorage.setItem('hiddenCampaignsKey', '{"summer":true}');
  const { store } = await start();
  expect(await leaveAndReturn()).toEqual({ summer: true });

  await act(() => vi.advanceTimersByTimeAsync(20_000));
  act(() => void store.dispatch(setHiddenCampaigns({ summer: true, eggs: true })));
  expect(await leaveAndReturn()).toEqual({ summer: true, eggs: true });
});
