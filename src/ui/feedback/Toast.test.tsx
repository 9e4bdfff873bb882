import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { ConnectionDetecter } from './ConnectionDetecter';
import { Toast } from './Toast';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const advance = (time: number) => act(() => void vi.advanceTimersByTime(time));

test('autoClose fires 5 seconds after the toast becomes visible', async () => {
  const handleClose = vi.fn<() => void>();
  const toast = (visible: boolean) => (
    <Toast kind="success" visible={visible} text="Saved" autoClose handleClose={handleClose} />
  );
  const { rerender } = await renderWithApp(toast(false));
  advance(10_000);
  rerender(toast(true));
  advance(4999);
  expect(handleClose).not.toHaveBeenCalled();
  advance(1);
  expect(handleClose).toHaveBeenCalledOnce();
});

test('the close button works in a disabled toast', async () => {
  const handleClose = vi.fn<() => void>();
  const onPress = vi.fn<() => void>();
  await renderWithApp(
    <Toast
      kind="success"
      visible
      disabled
      shouldShowX
      {...{ onPress, handleClose }}
      text="Saved"
    />,
  );
  fireEvent.click(screen.getByText('Saved'));
  fireEvent.click(screen.getByTestId('close-button'));
  expect(onPress).not.toHaveBeenCalled();
  expect(handleClose).toHaveBeenCalledOnce();
});

test('the offline notice appears after 3.5 seconds, once for each outage', async () => {
  const setOnline = (isOnline: boolean) => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    act(() => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  };
  const notice = () => screen.queryByText(/reach a network/);
  setOnline(true);
  await renderWithApp(<ConnectionDetecter />);

  setOnline(false);
  advance(3499);
  setOnline(true);
  advance(3500);
  expect(notice()).toBeNull();

  setOnline(false);
  advance(3500);
  expect(notice()).toBeTruthy();
  fireEvent.click(screen.getByTestId('close-button'));
  advance(60_000);
  expect(notice()).toBeNull();

  setOnline(true);
  advance(3500);
  setOnline(false);
  advance(3500);
  expect(notice()).toBeTruthy();
  setOnline(true);
  advance(3499);
  expect(notice()).toBeTruthy();
  advance(1);
  expect(notice()).toBeNull();
});
