import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { press } from '@/testing/formActions';
import { renderWithApp } from '@/testing/renderWithApp';
import { StepperInput, type StepperInputProps } from './StepperInput';

const PLUS = 'Add Milk';
const MINUS = 'Remove one of Milk';
const shownCount = () => Number(screen.queryByTestId('add-to-cart-button-value')?.textContent ?? 0);

test.each<[Partial<StepperInputProps>, string, unknown[], number]>([
  [{}, PLUS, [[1, 1, 'increment']], 1],
  [{ initialValue: 2, step: 2 }, MINUS, [[0, 2, 'decrement']], 0],
  [{ disabled: true }, PLUS, [], 0],
  [{ max: 0 }, PLUS, ['refused'], 0],
  [{ value: 3, isMax: true }, PLUS, ['refused'], 3],
  [{ value: 3, disabled: true }, PLUS, ['refused'], 3],
  [{ value: 3, disabled: true, isMax: true }, MINUS, [[2, 1, 'decrement']], 2],
  [{ value: 2, disableAutoUpdateValue: true }, PLUS, [[3, 1, 'increment']], 2],
])('with %j, "%s" reports %j and shows %i', async (props, button, reports, count) => {
  const calls: unknown[] = [];
  await renderWithApp(
    <StepperInput
      itemName="Milk"
      {...props}
      onChange={(...args) => calls.push(args)}
      onDisabledPress={() => calls.push('refused')}
    />,
  );
  // `press` would wait for a disabled button.
  fireEvent.click(screen.getByRole('button', { name: button }));
  expect(calls).toEqual(reports);
  expect(shownCount()).toBe(count);
});

test('only a change of `value` corrects a count that taps have moved', async () => {
  const { rerender } = await renderWithApp(<StepperInput itemName="Milk" value={0} />);
  for (let tap = 0; tap < 5; tap++) await press(PLUS);
  rerender(<StepperInput itemName="Milk" value={0} onChange={vi.fn<() => void>()} />);
  expect(shownCount()).toBe(5);
  rerender(<StepperInput itemName="Milk" value={2} />);
  expect(shownCount()).toBe(2);
  rerender(<StepperInput itemName="Milk" />);
  expect(shownCount()).toBe(2);
});
