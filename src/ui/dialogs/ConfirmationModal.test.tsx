/*
 * Checks that the dialog closes by itself, without waiting for its caller to change `open`.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { ConfirmationModal } from './ConfirmationModal';

test('the close button hides the dialog at once, and the caller can reopen it', async () => {
  const onClose = vi.fn<() => void>();
  const show = (open: boolean) => (
    <ConfirmationModal open={open} title="Empty the cart?" onClose={onClose} />
  );
  const { rerender } = await renderWithApp(show(true));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // Asked right after the click, while `open` is still true.
  expect(screen.queryByText('Empty the cart?')).toBeNull();
  await act(() => vi.waitFor(() => expect(onClose).toHaveBeenCalled()));

  // Passing false and then true is what brings the dialog back after it has hidden itself.
  rerender(show(false));
  rerender(show(true));
  expect(screen.getByText('Empty the cart?')).toBeTruthy();
});
