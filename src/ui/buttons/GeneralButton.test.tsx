/*
 * Checks that a loading button can still be found by its name although its text is gone.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { GeneralButton } from './GeneralButton';

test('while loading it hides its label, keeps its name and ignores presses', async () => {
  const onPress = vi.fn<() => void>();
  await renderWithApp(<GeneralButton label="Pay" shouldShowLoading onPress={onPress} />);
  // `getByRole` throws when nothing matches, so this line also proves the kept name.
  fireEvent.click(screen.getByRole('button', { name: 'Pay' }));
  expect(screen.queryByText('Pay')).toBeNull();
  expect(onPress).not.toHaveBeenCalled();
});
