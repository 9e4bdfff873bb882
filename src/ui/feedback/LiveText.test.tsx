import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { announce } from '@/platform/device/announce';
import { LiveText } from './LiveText';

vi.mock(import('@/platform/device/announce'));
vi.mock(import('@/platform/device/device'), async (importOriginal) => ({
  ...(await importOriginal()),
  IS_BROWSER: false,
}));

test.each([
  [undefined, [['Second']]],
  ['alert', [['First'], ['Second']]],
] as const)('with the role %s, phones say %j', (role, said) => {
  vi.mocked(announce).mockClear();
  const { rerender } = render(<LiveText role={role}>First</LiveText>);
  for (const text of ['First', 'Second', '']) {
    rerender(<LiveText role={role}>{text}</LiveText>);
  }
  expect(vi.mocked(announce).mock.calls).toEqual(said);
});
