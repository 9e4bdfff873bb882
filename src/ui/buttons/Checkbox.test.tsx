import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Checkbox } from './Checkbox';

test.each([
  [{ value: false, accessibilityLabel: 'News' }, 'News', false],
  [{ value: true, label: 'Send me news' }, 'Send me news', true],
])('%o is named "%s", and its role says whether it is ticked: %s', (props, name, checked) => {
  render(<Checkbox {...props} />);
  expect(screen.getByRole('checkbox', { name, checked })).toBeTruthy();
});

test('the box, the label and the space bar each toggle the value', () => {
  const onValueChange = vi.fn<(value: boolean) => void>();
  render(<Checkbox value label="Send me news" onValueChange={onValueChange} />);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByText('Send me news'));
  fireEvent.keyDown(screen.getByRole('checkbox'), { key: ' ' });
  expect(onValueChange.mock.calls).toEqual([[false], [false], [false]]);
});

test('a disabled checkbox ignores presses', () => {
  const onValueChange = vi.fn<(value: boolean) => void>();
  render(<Checkbox disabled label="Send me news" onValueChange={onValueChange} />);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByText('Send me news'));
  expect(onValueChange).not.toHaveBeenCalled();
});
