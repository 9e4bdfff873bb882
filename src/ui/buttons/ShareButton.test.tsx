/*
 * Runs the share button through four endings of the system sheet, with `share` mocked, and
 * compares which callbacks fire and in what order.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { share } from '@/platform/device/share';
import { renderWithApp } from '@/testing/renderWithApp';
import { IconShareButton } from './ShareButton';

vi.mock('@/platform/device/share');

test.each([
  ['a target', { action: 'sharedAction', activityType: 'mail' }, ['shared mail']],
  ['no target', { action: 'sharedAction', activityType: null }, []],
  ['a dismissal', { action: 'dismissedAction' }, ['dismissed']],
  ['an error', new Error('busy'), ['Error: busy']],
] as const)('reports a share that ends with %s', async (_, result, reports) => {
  // The mock is shared by the rows, so the calls and the result of the previous row are dropped
  // first.
  const sharing = vi.mocked(share).mockReset();
  if (result instanceof Error) sharing.mockRejectedValue(result);
  else sharing.mockResolvedValue(result);
  // One list for all callbacks: it shows their order, and an unexpected extra call makes the
  // comparison fail.
  const calls: string[] = [];
  await renderWithApp(
    <IconShareButton
      content={{ message: 'Try this', subject: 'Tovu' }}
      onPress={() => calls.push('pressed')}
      onShared={(target) => calls.push(`shared ${target}`)}
      onDismissedSharing={() => calls.push('dismissed')}
      onSharedError={(error) => calls.push(String(error))}
    />,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Share' }));
  // `share` runs after an awaited step, so its call cannot be expected right after the click.
  await waitFor(() =>
    expect(sharing).toHaveBeenCalledWith({ message: 'Try this' }, { subject: 'Tovu' }),
  );
  expect(calls).toEqual(['pressed', ...reports]);
});
