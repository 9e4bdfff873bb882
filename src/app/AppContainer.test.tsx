import { act, render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setHiddenCampaigns } from '@/catalog/editorials/editorialsSlice';
import { getLaunchLink } from '@/platform/navigation/links';
import { AppContainer } from './AppContainer';
import { store } from './store';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async () => new Response('Offline', { status: 503 }));
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

async function leaveAndReturn() {
  for (const state of ['hidden', 'visible']) {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
    await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  }
  return JSON.parse(localStorage.getItem('hiddenCampaignsKey') ?? 'null');
}

const start = () =>
  render(
    <Provider store={store}>
      <AppContainer isAnimationFinished={false} />
    </Provider>,
  );

test('what a customer has hidden outlives a start that they leave at once', async () => {
  localStorage.setItem('hiddenCampaignsKey', '{"summer":true}');
  start();
  expect(await leaveAndReturn()).toEqual({ summer: true });

  await act(() => vi.advanceTimersByTimeAsync(20_000));
  act(() => void store.dispatch(setHiddenCampaigns({ summer: true, eggs: true })));
  expect(await leaveAndReturn()).toEqual({ summer: true, eggs: true });
});

test('the link for which a newcomer installed the app opens, though it is known before the app is', async () => {
  start();
  const { tovuDeepLinkResult } = globalThis as never as Record<string, (result: object) => void>;
  const data = { deep_link_value: 'widgets/42' };
  tovuDeepLinkResult?.({ deepLinkStatus: 'FOUND', isDeferred: true, data });
  await act(() => vi.advanceTimersByTimeAsync(4000));
  expect(await getLaunchLink()).toBe('tovu://widgets/42');
});
