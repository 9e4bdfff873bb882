import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { OtpInput } from './OtpInput';

test.each([
  ['12', '123', ['123']],
  ['', '123 456', ['123456']],
  ['123456', '1234567', []],
])('from "%s", entering "%s" reports %j', async (code, value, reports) => {
  const onCodeChanged = vi.fn<(code: string) => void>();
  await renderWithApp(<OtpInput code={code} onCodeChanged={onCodeChanged} />);
  fireEvent.change(screen.getByRole('textbox', { name: 'Code' }), { target: { value } });
  expect(onCodeChanged.mock.calls.flat()).toEqual(reports);
});
