import { act } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { playedContentCards } from '@/platform/browser/system/contentCards';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useNotificationService } from './NotificationServiceProvider';
import { useHasUnreadNotifications } from './useHasUnreadNotifications';

beforeEach(() => {
  localStorage.clear();
  clearRecordedCalls();
});

test('a new card is unread until the notification centre has been opened', async () => {
  const { result } = await renderHookWithApp(() => ({
    hasUnread: useHasUnreadNotifications(),
    service: useNotificationService(),
  }));
  expect(result.current.hasUnread).toBe(false);
  act(() => playedContentCards.add('Coffee week'));
  expect(result.current.hasUnread).toBe(true);
  act(() => result.current.service.navigateToNotificationsCenter());
  expect(result.current.hasUnread).toBe(false);
});

test('the cards are refreshed at once and every minute, until the unmount', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  onTestFinished(() => void vi.useRealTimers());
  const refreshesAfter = async (ms: number) => {
    await act(() => vi.advanceTimersByTimeAsync(ms));
    return recordedCalls('braze').length;
  };
  const { unmount } = await renderHookWithApp(useHasUnreadNotifications);
  expect(await refreshesAfter(59_999)).toBe(1);
  expect(await refreshesAfter(1)).toBe(2);
  unmount();
  expect(await refreshesAfter(60_000)).toBe(2);
});
