/*
 * Covers the two faces of `Touchable`: a control that answers its key, and a plain view when there
 * is nothing to press.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { Touchable } from './Touchable';

test.each([
  ['checkbox', ' '],
  ['radio', ' '],
  ['tab', ' '],
  ['link', 'Enter'],
] as const)('a %s is pressed once by the key "%s"', async (role, key) => {
  const onPress = vi.fn<() => void>();
  await renderWithApp(
    <Touchable role={role} onPress={onPress}>
      <Text>Today</Text>
    </Touchable>,
  );
  const control = screen.getByRole(role, { name: 'Today' });
  // A real key press sends both events. Firing both catches a control that would answer twice.
  fireEvent.keyDown(control, { key });
  fireEvent.keyUp(control, { key });
  expect(onPress).toHaveBeenCalledOnce();
});

test('what cannot be pressed is not announced as a control', async () => {
  await renderWithApp(
    <Touchable>
      <Text>R$ 10,00</Text>
    </Touchable>,
  );
  // `closest` looks at the text's element and its ancestors, so a role or tab stop on a wrapper
  // fails the test too.
  expect(screen.getByText('R$ 10,00').closest('button, [role], [tabindex]')).toBeNull();
});
