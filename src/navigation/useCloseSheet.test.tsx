import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderHookWithApp, renderWithApp } from '@/testing/renderWithApp';
import { createStackNavigator } from './createStackNavigator';
import { useCloseSheet } from './useCloseSheet';

const screens = { CartScreen: () => null };

test('closes its own route, also under another screen, and nothing once it is gone', async () => {
  const { result, openRoutes } = await renderHookWithApp(useCloseSheet, { screens });
  const close = result.current;
  act(() => navigationRef.navigate('CartScreen'));

  expect(await act(async () => close())).toBe(true);
  expect(openRoutes()).toEqual(['ScreenBelow', 'CartScreen']);
  expect(await act(async () => close())).toBe(false);
  expect(openRoutes()).toEqual(['ScreenBelow', 'CartScreen']);
});

test('the first screen of a nested stack closes that stack', async () => {
  const Stack = createStackNavigator();
  const Sheet = () => <button onClick={useCloseSheet()}>Close</button>;
  const { openRoutes } = await renderWithApp(
    <Stack.Navigator>
      <Stack.Screen name="Sheet" component={Sheet} />
    </Stack.Navigator>,
  );
  fireEvent.click(screen.getByText('Close'));
  expect(openRoutes()).toEqual(['ScreenBelow']);
});
