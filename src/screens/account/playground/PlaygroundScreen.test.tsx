/*
 * Checks the gallery search for colours and for icons. The entry that must vanish is first seen on
 * the page, so its later absence is due to the search. Both terms differ in case from the names
 * they find.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { PlaygroundScreen } from './PlaygroundScreen';

test.each([
  ['colors', 'HIGHLIGHT', 'highlightPrimary500', 'white'],
  ['icons', 'Chevron', 'chevron-down', 'trash'],
])('in %s the search for %s finds %s and not %s', async (segment, term, found, other) => {
  await renderWithApp(<PlaygroundScreen />);
  // The main segment, shown first, has no search field.
  expect(screen.queryByTestId('playground-search')).toBeNull();
  fireEvent.click(screen.getByTestId(`playground-${segment}`));
  expect(screen.getByText(other)).toBeTruthy();
  fireEvent.change(screen.getByTestId('playground-search'), { target: { value: term } });
  expect(screen.getByText(found)).toBeTruthy();
  expect(screen.queryByText(other)).toBeNull();
});
