import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, test, vi } from 'vitest';
import { Dialog } from './Dialog';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

function setup(props: { ignoreBackgroundPress?: boolean } = {}) {
  const calls: string[] = [];
  function Screen() {
    const [isOpen, setOpen] = useState(true);
    const [handlers] = useState({
      onDismiss: () => void calls.push('onDismiss'),
      onDialogDismissed: () => {
        calls.push('onDialogDismissed');
        setOpen(false);
      },
    });
    return (
      <Dialog visible={isOpen} {...handlers} {...props}>
        <button onClick={() => setOpen(false)}>Keep it</button>
      </Dialog>
    );
  }
  render(<Screen />, { wrapper: SafeAreaProvider });
  return calls;
}

const pressEscape = () => fireEvent.keyUp(document, { key: 'Escape' });
const panel = () => screen.queryByText('Keep it');

test('a request to go back lets the panel leave, then tells the parent', async () => {
  const calls = setup();
  pressEscape();
  expect(panel()).toBeTruthy();
  await waitFor(() => expect(panel()).toBeNull());
  await waitFor(() =>
    expect(calls).toEqual(['onDismiss', 'onDialogDismissed', 'onDialogDismissed']),
  );
});

test('a parent that closes the dialog hears only that it is gone', async () => {
  const calls = setup();
  fireEvent.click(screen.getByText('Keep it'));
  expect(panel()).toBeNull();
  await nextFrame();
  expect(calls).toEqual(['onDialogDismissed']);
});

test('a question that must be answered stays', async () => {
  const calls = setup({ ignoreBackgroundPress: true });
  pressEscape();
  await vi.waitFor(nextFrame);
  expect(panel()).toBeTruthy();
  expect(calls).toEqual([]);
});
