import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { FormField } from './FormField';

const enter = () => fireEvent.focus(screen.getByRole('textbox'));
const leave = () => fireEvent.blur(screen.getByRole('textbox'));
const type = () => fireEvent.change(screen.getByRole('textbox'), { target: { value: 'x' } });

test.each([
  ['untouched', [], false],
  ['while the customer first types', [enter, type], false],
  ['left', [enter, leave], true],
  ['entered again', [enter, leave, enter], false],
  ['corrected', [enter, leave, enter, type], false],
  ['filled in by the system', [type], true],
])('a field that is %s', (_, events, isShown) => {
  render(<FormField error="Too short" />);
  for (const happen of events) happen();
  expect(Boolean(screen.queryByText('Too short'))).toBe(isShown);
  expect(screen.getByRole('textbox').getAttribute('aria-invalid')).toBe(String(isShown));
});

test('an error that shows at once, and goes with its cause', () => {
  const { rerender } = render(<FormField showsErrorAtOnce error="Too short" />);
  enter();
  screen.getByText('Too short');
  rerender(<FormField showsErrorAtOnce />);
  expect(screen.queryByText('Too short')).toBeNull();
});
