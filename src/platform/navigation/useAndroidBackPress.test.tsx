import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render } from '@testing-library/react';
import { Modal } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from './navigationRef';
import { useScreenFocusedAndroidBackPress } from './useAndroidBackPress';

const Stack = createNativeStackNavigator();

let handled: string[] = [];
beforeEach(() => {
  handled = [];
});
const handler = (screen: string) => () => void handled.push(screen);

function Cart() {
  useScreenFocusedAndroidBackPress(handler('cart'));
  return null;
}

const open = (name: string) => act(() => navigationRef.dispatch(CommonActions.navigate(name)));
const pressBack = () => act(() => void fireEvent.keyUp(document, { key: 'Escape' }));

test('the back button leads back from a screen above the one that handles it', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Cart" component={Cart} />
        <Stack.Screen name="SignIn">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  open('Cart');
  open('SignIn');
  pressBack();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Cart');
  expect(handled).toEqual([]);
  pressBack();
  expect(handled).toEqual(['cart']);
});

test('an open dialog handles the back button instead of the screen', () => {
  function Screen() {
    useScreenFocusedAndroidBackPress(handler('screen'));
    return <Modal visible onRequestClose={handler('dialog')} />;
  }
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Screen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  pressBack();
  expect(handled).toEqual(['dialog']);
});
