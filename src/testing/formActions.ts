import { act, fireEvent, screen } from '@testing-library/react';

/** Replaces the text of the field with this accessible name. */
export async function fill(name: string, value: string): Promise<HTMLElement> {
  const field = await screen.findByRole('textbox', { name });
  fireEvent.change(field, { target: { value } });
  return field;
}

export async function tap(name: string | RegExp): Promise<void> {
  fireEvent.click(await screen.findByRole('button', { name }));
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
