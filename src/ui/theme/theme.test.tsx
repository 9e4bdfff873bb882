import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useTheme } from './theme';

test('a component outside every provider gets the theme', () => {
  const ThemedText = () => <p>{useTheme().colors.accentPrimary600}</p>;
  render(<ThemedText />);
  expect(screen.getByText('#1759FF')).toBeTruthy();
});
