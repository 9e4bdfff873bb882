import { render, screen } from '@testing-library/react';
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
