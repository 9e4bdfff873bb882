import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { runAfterInteractions, runOnceScreensRest } from '@/platform/navigation/interactions';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { createStackNavigator } from './createStackNavigator';

const motion = vi.hoisted(() => ({ durationMs: 0 }));
vi.mock('@/platform/navigation/screenMotion', () => ({
  animateEnter: () => new Promise((resolve) => setTimeout(resolve, motion.durationMs)),
  animateExit: () => {},
}));

const log: string[] = [];
function Cart() {
  useEffect(() => {
    log.push('effect');
    return runAfterInteractions(() => log.push('deferred'));
  }, []);
  return null;
}

async function renderStack(durationMs: number) {
  motion.durationMs = durationMs;
  const Stack = createStackNavigator();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home">{() => null}</Stack.Screen>
        <Stack.Screen name="Cart" component={Cart} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await pass(1000);
}

const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const openCart = () => act(() => navigationRef.dispatch(CommonActions.navigate('Cart')));
const goBack = () => act(() => navigationRef.dispatch(CommonActions.goBack()));
/** How many screens take no touches. */
const guarded = () => screen.queryAllByTestId('transition-guard').length;

beforeEach(() => {
  vi.useFakeTimers();
  log.length = 0;
});
afterEach(() => void vi.useRealTimers());

test.each([
  { when: 'the transition ends', durationMs: 300, waitMs: 300 },
  { when: 'a transition that never ends times out', durationMs: 60_000, waitMs: 700 },
])(
  "a screen's effects run at once; touches and deferred work wait until $when",
  async ({ durationMs, waitMs }) => {
    await renderStack(durationMs);
    openCart();
    await pass(waitMs - 1);
    expect(log).toEqual(['effect']);
    expect(guarded()).toBe(2);
    await pass(1);
    await pass(60);
    expect(log).toEqual(['effect', 'deferred']);
    expect(guarded()).toBe(0);
  },
);

test('a screen that is uncovered takes touches again, also when its opening was interrupted', async () => {
  await renderStack(300);
  openCart();
  await pass(100);
  goBack();
  await pass(250);
  expect(guarded()).toBe(1);
  await pass(150);
  expect(guarded()).toBe(0);
});

test('a native sheet waits until the screen before it has closed', async () => {
  await renderStack(0);
  openCart();
  await pass(1000);
  goBack();
  runOnceScreensRest(() => log.push('opened'));
  runOnceScreensRest(() => log.push('cancelled'))();
  await pass(550);
  expect(log).not.toContain('opened');
  await pass(100);
  expect(log.slice(2)).toEqual(['opened']);
});
