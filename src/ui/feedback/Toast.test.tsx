import { act, fireEvent, render, screen } from '@testing-library/react';
import { RawIntlProvider } from 'react-intl';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { currentIntl } from '@/i18n/currentIntl';
import { ConnectionDetecter } from './ConnectionDetecter';
import { Toast } from './Toast';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wrapper = ({ children }: { children: React.ReactNode }) => (
  <RawIntlProvider value={currentIntl}>{children}</RawIntlProvider>
);
const pass = (time: number) => act(() => void vi.advanceTimersByTime(time));

test('a notice closes by itself after its time, counted while it is visible', () => {
  const handleClose = vi.fn<() => void>();
  const toast = (visible: boolean) => (
    <Toast visible={visible} text="Saved" autoClose handleClose={handleClose} />
  );
  const { rerender } = render(toast(false), { wrapper });
  pass(10_000);
  rerender(toast(true));
  pass(4999);
  expect(handleClose).not.toHaveBeenCalled();
  pass(1);
  expect(handleClose).toHaveBeenCalledOnce();
});

test('the close mark works in a notice that cannot be pressed', () => {
  const handleClose = vi.fn<() => void>();
  const onPress = vi.fn<() => void>();
  render(<Toast visible disabled shouldShowX {...{ onPress, handleClose }} text="Saved" />, {
    wrapper,
  });
  fireEvent.click(screen.getByText('Saved'));
  fireEvent.click(screen.getByTestId('close-button'));
  expect(onPress).not.toHaveBeenCalled();
  expect(handleClose).toHaveBeenCalledOnce();
});

test('a lost network is told after 3.5 seconds, once for each loss', () => {
  const setOnline = (isOnline: boolean) => {
    vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(isOnline);
    act(() => void window.dispatchEvent(new Event(isOnline ? 'online' : 'offline')));
  };
  const notice = () => screen.queryByText(/reach a network/);
  setOnline(true);
  render(<ConnectionDetecter />, { wrapper });

  setOnline(false);
  pass(3499);
  setOnline(true);
  pass(3500);
  expect(notice()).toBeNull();

  setOnline(false);
  pass(3500);
  expect(notice()).toBeTruthy();
  fireEvent.click(screen.getByTestId('close-button'));
  pass(60_000);
  expect(notice()).toBeNull();

  setOnline(true);
  pass(3500);
  setOnline(false);
  pass(3500);
  expect(notice()).toBeTruthy();
  setOnline(true);
  pass(3499);
  expect(notice()).toBeTruthy();
  pass(1);
  expect(notice()).toBeNull();
});
