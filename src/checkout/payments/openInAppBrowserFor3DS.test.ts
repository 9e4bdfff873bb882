import { screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openLink } from '@/platform/navigation/links';
import { openInAppBrowserFor3DS } from './openInAppBrowserFor3DS';

test("the bank's page covers the app until its link leads back", async () => {
  const closed = openInAppBrowserFor3DS('https://bank.test/challenge');
  expect(screen.getByTitle<HTMLIFrameElement>('bank.test').src).toBe('https://bank.test/challenge');
  await openLink('tovu://checkout?redirectResult=abc');
  await closed;
  expect(screen.queryByRole('dialog')).toBeNull();
});

test('an address that is not a web page is opened nowhere', async () => {
  const open = vi.spyOn(window, 'open');
  await expect(openInAppBrowserFor3DS('javascript:alert(1)')).rejects.toThrow('not a web page');
  expect(open).not.toHaveBeenCalled();
});
