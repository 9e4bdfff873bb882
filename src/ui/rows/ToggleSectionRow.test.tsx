import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { ToggleSectionRow } from './ToggleSectionRow';

test.each([
  [{ toggleEnabled: true }, { checked: true, disabled: false }],
  [
    { toggleEnabled: false, loading: true },
    { checked: true, disabled: true },
  ],
  [
    { toggleEnabled: false, disabled: true },
    { checked: false, disabled: true },
  ],
])('with %j the switch is %j', (props, state) => {
  render(<ToggleSectionRow title="Cutlery" {...props} />);
  const { checked, disabled } = screen.getByRole<HTMLInputElement>('switch', { name: 'Cutlery' });
  expect({ checked, disabled }).toEqual(state);
});

test.each([
  ['is saved', true],
  ['is refused', false],
])('the switch shows what was pressed until it %s', (_case, saved) => {
  const row = (props: object) => <ToggleSectionRow title="Cutlery" {...props} />;
  const startSaving = () => rerender(row({ loading: true }));
  const { rerender } = render(row({ onToggleChange: startSaving }));
  const control = screen.getByRole<HTMLInputElement>('switch', { name: 'Cutlery' });
  fireEvent.click(control);
  expect(control.checked).toBe(true);
  rerender(row({ loading: true, toggleEnabled: saved }));
  expect(control.checked).toBe(true);
  rerender(row({ toggleEnabled: saved }));
  expect(control.checked).toBe(saved);
});
