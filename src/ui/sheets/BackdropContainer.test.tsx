import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { BackdropContainer } from './BackdropContainer';

const Stack = createNativeStackNavigator();

function Sheet() {
  return (
    <div data-testid="sheet">
      <BackdropContainer />
    </div>
  );
}

/** Of each sheet in the order of the stack, whether it dims what lies behind it. */
const dimming = () =>
  screen.getAllByTestId('sheet').map((sheet) => sheet.querySelector('[aria-hidden]') !== null);

test('sheets over one another dim the screen behind them once', async () => {
  const initialParams = { presentation: 'transparentModal' };
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ presentation: 'transparentModal' }}>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="OpenHoursScreen" component={Sheet} initialParams={initialParams} />
        <Stack.Screen name="TermsOfUseScreen" component={Sheet} initialParams={initialParams} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => navigationRef.navigate('OpenHoursScreen'));
  await waitFor(() => expect(dimming()).toEqual([true]));
  act(() => navigationRef.navigate('TermsOfUseScreen'));
  await waitFor(() => expect(dimming()).toEqual([true, false]));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(dimming()).toEqual([true]));
});
