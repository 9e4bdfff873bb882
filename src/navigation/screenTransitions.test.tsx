import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { createStackNavigator } from './createStackNavigator';

const motion = vi.hoisted(() => ({ durationMs: 0 }));
vi.mock('@/platform/navigation/screenMotion', () => ({
  animateEnter: () => new Promise((resolve) => setTimeout(resolve, motion.durationMs)),
  animateExit: () => {},
}));

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test.each([
  { when: 'the transition ends', durationMs: 300, waitMs: 300 },
  { when: 'a transition that never ends times out', durationMs: 60_000, waitMs: 700 },
])("a screen's effects run at once, and deferred work when $when", async (row) => {
  motion.durationMs = row.durationMs;
  const log: string[] = [];
  function Cart() {
    useEffect(() => {
      log.push('effect');
      return runAfterInteractions(() => log.push('deferred'));
    }, []);
    return null;
  }
  const Stack = createStackNavigator();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Cart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );

  act(() => navigationRef.dispatch(CommonActions.navigate('Cart')));
  await act(() => vi.advanceTimersByTimeAsync(row.waitMs - 1));
  expect(log).toEqual(['effect']);
  await act(() => vi.advanceTimersByTimeAsync(60));
  expect(log).toEqual(['effect', 'deferred']);
});
