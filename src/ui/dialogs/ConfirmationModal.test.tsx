import { act, fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { LanguageProvider } from '@/i18n/LanguageProvider';
import { ConfirmationModal } from './ConfirmationModal';

test('the close mark works before the caller knows, who may ask again', async () => {
  const onClose = vi.fn<() => void>();
  const show = (open: boolean) => (
    <SafeAreaProvider>
      <LanguageProvider languageCode="">
        <ConfirmationModal open={open} title="Empty the cart?" onClose={onClose} />
      </LanguageProvider>
    </SafeAreaProvider>
  );
  const { rerender } = render(show(true));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText('Empty the cart?')).toBeNull();
  await act(() => vi.waitFor(() => expect(onClose).toHaveBeenCalled()));

  rerender(show(false));
  rerender(show(true));
  expect(screen.getByText('Empty the cart?')).toBeTruthy();
});
