import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useTheme } from './theme';

test('useTheme works outside the provider', () => {
  const ThemedText = () => <p>{useTheme().colors.accentPrimary600}</p>;
  render(<ThemedText />);
  expect(screen.getByText('#1759FF')).toBeTruthy();
});
