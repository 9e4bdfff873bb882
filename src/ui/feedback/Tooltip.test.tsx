import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Tooltip } from './Tooltip';

test.each([
  ['a tap on it', () => fireEvent.click(screen.getByText('Maximum reached'))],
  ['the back button', () => fireEvent.keyUp(document, { key: 'Escape' })],
])('%s closes the bubble', async (_name, act) => {
  const close = vi.fn<() => void>();
  render(
    <Tooltip visible tooltipText="Maximum reached" onClose={close}>
      <Text>+</Text>
    </Tooltip>,
  );
  await screen.findByRole('dialog');
  act();
  expect(close).toHaveBeenCalledTimes(1);
});
