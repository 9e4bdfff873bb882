import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

test.each([
  ['ios', 'Mail', { action: 'sharedAction', activityType: 'mail' }],
  ['ios', 'Cancel', { action: 'dismissedAction' }],
  ['android', 'Cancel', { action: 'sharedAction', activityType: null }],
])('on %s, "%s" in the share sheet resolves to %j', async (os, name, result) => {
  window.history.replaceState(null, '', `/?os=${os}`);
  vi.resetModules();
  const { share } = await import('./share');
  const sharing = share({ message: 'Try Tovu!' });
  fireEvent.click(screen.getByRole('button', { name }));
  expect(await sharing).toEqual(result);
  expect(screen.queryByRole('dialog')).toBeNull();
});
