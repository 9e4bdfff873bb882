import { act, fireEvent, screen } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { SearchBarInput } from './SearchBarInput';

const hasFocus = () => document.activeElement === screen.getByTestId('search-bar-input');
const pressRow = () => fireEvent.click(screen.getByTestId('search-bar-wrapper'));

test.each([false, true])('a press on the row, with preventFocus %s', async (preventFocus) => {
  const onPress = vi.fn<() => void>();
  await renderWithApp(<SearchBarInput preventFocus={preventFocus} onPress={onPress} />);
  pressRow();
  expect(hasFocus()).toBe(!preventFocus);
  expect(screen.queryAllByRole('button', { name: /./ })).toHaveLength(preventFocus ? 1 : 0);
  expect(onPress).toHaveBeenCalledOnce();
});

test('on Android, the input is blurred when the keyboard hides', async () => {
  const viewport = Object.assign(new EventTarget(), { scale: 1, height: window.innerHeight });
  vi.stubGlobal('visualViewport', viewport);
  onTestFinished(() => void vi.unstubAllGlobals());
  const resize = (by: number) => {
    viewport.height += by;
    act(() => void viewport.dispatchEvent(new Event('resize')));
  };
  await renderWithApp(<SearchBarInput />);
  pressRow();
  resize(-300);
  expect(hasFocus()).toBe(true);
  resize(300);
  expect(hasFocus()).toBe(false);
});
