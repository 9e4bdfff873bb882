import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render } from '@testing-library/react';
import { Modal } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { navigationRef } from './navigationRef';
import { useAndroidBackPress, useScreenFocusedAndroidBackPress } from './useAndroidBackPress';

const Stack = createNativeStackNavigator();

let handled: string[] = [];
beforeEach(() => {
  handled = [];
});
const handler = (screen: string) => () => void handled.push(screen);
const toCart = handler('cart');
const toCheckout = handler('checkout');

function Cart() {
  useAndroidBackPress(toCart);
  return null;
}

function Checkout() {
  useScreenFocusedAndroidBackPress(toCheckout);
  return null;
}

const open = (name: string) => act(() => navigationRef.dispatch(CommonActions.navigate(name)));
const pressBack = () => fireEvent.keyUp(document, { key: 'Escape' });

test('the back button calls the latest active handler, and goes back without one', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Terms">{() => null}</Stack.Screen>
        <Stack.Screen name="Cart" component={Cart} />
        <Stack.Screen name="Checkout" component={Checkout} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  open('Terms');
  act(() => void pressBack());
  expect(navigationRef.getCurrentRoute()?.name).toBe('Home');

  open('Cart');
  open('Checkout');
  pressBack();
  open('Terms');
  pressBack();
  expect(handled).toEqual(['checkout', 'cart']);
});

test('an open dialog handles the back button instead of the screen', () => {
  function Screen() {
    useAndroidBackPress(toCart);
    return <Modal visible onRequestClose={handler('dialog')} />;
  }
  render(<Screen />);
  pressBack();
  expect(handled).toEqual(['dialog']);
});
