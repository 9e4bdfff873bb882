import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { SimpleModal } from './SimpleModal';

test('mounted open, it reports no dismissal until its cross is pressed', async () => {
  const onClose = vi.fn<() => void>();
  await renderWithApp(<SimpleModal open title="Sold out" onClose={onClose} />);
  await act(() => new Promise(requestAnimationFrame));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(screen.queryByText('Sold out')).toBeNull();
});
