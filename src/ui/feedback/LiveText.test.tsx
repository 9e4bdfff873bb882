import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { announce } from '@/platform/device/announce';
import { LiveText } from './LiveText';

vi.mock(import('@/platform/device/announce'));
const device = vi.hoisted(() => ({ IS_BROWSER: false }));
vi.mock(import('@/platform/device/device'), async (importOriginal) => ({
  ...(await importOriginal()),
  get IS_BROWSER() {
    return device.IS_BROWSER;
  },
}));

test.each([
  ['phone', undefined, [['Second']]],
  ['phone', 'alert', [['First'], ['Second']]],
  ['browser', undefined, [['Second']]],
  // A browser says it by itself.
  ['browser', 'alert', []],
] as const)('on a %s, with the role %s, the app says %j', (place, role, said) => {
  device.IS_BROWSER = place === 'browser';
  vi.mocked(announce).mockClear();
  const { rerender } = render(<LiveText role={role}>First</LiveText>);
  for (const text of ['First', 'Second', '']) {
    rerender(<LiveText role={role}>{text}</LiveText>);
  }
  expect(vi.mocked(announce).mock.calls).toEqual(said);
});
