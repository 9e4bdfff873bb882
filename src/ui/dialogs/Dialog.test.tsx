import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderWithApp } from '@/testing/renderWithApp';
import { Dialog } from './Dialog';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

async function setup(props: { ignoreBackgroundPress?: boolean } = {}) {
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
  await renderWithApp(<Screen />);
  return calls;
}

const pressEscape = () => fireEvent.keyUp(document, { key: 'Escape' });
const panel = () => screen.queryByText('Keep it');

test('Escape plays the exit animation, then calls the dismiss callbacks', async () => {
  const calls = await setup();
  pressEscape();
  expect(panel()).toBeTruthy();
  await waitFor(() => expect(panel()).toBeNull());
  await waitFor(() =>
    expect(calls).toEqual(['onDismiss', 'onDialogDismissed', 'onDialogDismissed']),
  );
});

test('closing through `visible` calls only onDialogDismissed', async () => {
  const calls = await setup();
  fireEvent.click(screen.getByText('Keep it'));
  expect(panel()).toBeNull();
  await nextFrame();
  expect(calls).toEqual(['onDialogDismissed']);
});

test('with ignoreBackgroundPress, Escape leaves the dialog open', async () => {
  const calls = await setup({ ignoreBackgroundPress: true });
  pressEscape();
  await vi.waitFor(nextFrame);
  expect(panel()).toBeTruthy();
  expect(calls).toEqual([]);
});

test('a dialog that opens within a frame of being rendered closed is not reported as dismissed', async () => {
  const onDialogDismissed = vi.fn<() => void>();
  const { rerender } = await renderWithApp(<></>);
  rerender(<Dialog visible={false} onDialogDismissed={onDialogDismissed} />);
  rerender(<Dialog visible onDialogDismissed={onDialogDismissed} />);
  await nextFrame();
  expect(onDialogDismissed).not.toHaveBeenCalled();
});

function Notice({ name }: { name: string }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <Dialog visible={isOpen}>
      <button onClick={() => setOpen(false)}>{name}</button>
    </Dialog>
  );
}
const shown = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

test('dialogs that are due together are shown one after the other, whatever ends the first', async () => {
  const notices = ['First', 'Second', 'Third'].map((name) => <Notice key={name} name={name} />);
  const { rerender } = await renderWithApp(<>{notices}</>);
  expect(shown()).toEqual(['First']);
  fireEvent.click(screen.getByText('First'));
  expect(shown()).toEqual(['Second']);
  rerender(<>{notices.slice(2)}</>);
  expect(shown()).toEqual(['Third']);
});

test('a dialog on a covered screen keeps none in front waiting, and comes back', async () => {
  const Sheet = () => <Notice name="In front" />;
  await renderWithApp(<Notice name="Covered" />, { screens: { Sheet } });
  await act(async () => navigationRef.dispatch(CommonActions.navigate('Sheet')));
  expect(shown()).toEqual(['In front']);
  await act(async () => navigationRef.goBack());
  expect(shown()).toEqual(['Covered']);
});
