import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { SectionRow } from './SectionRow';

test.each([
  [{}, 'Choose one', 1],
  [{ text: 'Pix' }, 'PaymentPix', 1],
  [{ showError: true }, 'Choose oneRequired', 1],
  [{ disabled: true }, 'Choose one', 0],
  [{ loading: true }, 'Choose one', 0],
])('with %j it reads "%s" and takes %i presses', async (props, text, presses) => {
  const onPress = vi.fn<() => void>();
  await renderWithApp(
    <SectionRow
      title="Payment"
      placeholder="Choose one"
      errorText="Required"
      onPress={onPress}
      {...props}
    />,
  );
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByRole('button').textContent).toBe(text);
  expect(onPress).toHaveBeenCalledTimes(presses);
});
