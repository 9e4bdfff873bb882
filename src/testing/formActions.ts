import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect } from 'vitest';

/** Replaces the text of the field with this accessible name. */
export async function fill(name: string, value: string): Promise<HTMLElement> {
  const field = await screen.findByRole('textbox', { name });
  fireEvent.change(field, { target: { value } });
  return field;
}

/** Presses the button with this accessible name, as soon as it is there and enabled. */
export async function press(name: string | RegExp): Promise<void> {
  // `waitFor` never ends under fake timers, so it is called only when there is something to await.
  const isReady = screen.queryByRole('button', { name }) && isEnabled(name);
  if (!isReady) await waitFor(() => expect(isEnabled(name)).toBe(true));
  // A button that was disabled takes presses only once its effects have run, after it is rendered.
  await act(async () => {});
  await act(async () => void fireEvent.click(screen.getByRole('button', { name })));
}

/** Two taps with no render between them. */
export async function doubleTap(name: string): Promise<void> {
  const button = await screen.findByRole('button', { name });
  act(() => {
    button.click();
    button.click();
  });
}

export const isEnabled = (name: string | RegExp): boolean =>
  screen.getByRole('button', { name }).getAttribute('aria-disabled') !== 'true';
