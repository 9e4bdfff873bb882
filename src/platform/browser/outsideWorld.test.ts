import { expect, test, vi } from 'vitest';
import { subscribeToOpenedPush } from './outsideWorld';

test('only a tapped notification from the same origin reaches the listener', () => {
  const listener = vi.fn<(notification: object) => void>();
  const unsubscribe = subscribeToOpenedPush(listener);
  const notification = { payload: { ab_uri: 'tovu://cart' } };
  const send = (origin: string, kind = 'push opened') =>
    window.dispatchEvent(new MessageEvent('message', { origin, data: { kind, notification } }));

  send('https://elsewhere.test');
  send(window.location.origin, 'push received');
  expect(listener).not.toHaveBeenCalled();
  send(window.location.origin);
  unsubscribe();
  send(window.location.origin);
  expect(listener.mock.calls).toEqual([[notification]]);
});

test('a notification tapped before anybody subscribes is delivered once, on subscribing', () => {
  const notification = { payload: { ab_uri: 'tovu://terms' } };
  const data = { kind: 'push opened', notification };
  window.dispatchEvent(new MessageEvent('message', { origin: window.location.origin, data }));
  const listener = vi.fn<(notification: object) => void>();
  subscribeToOpenedPush(listener)();
  subscribeToOpenedPush(listener)();
  expect(listener.mock.calls).toEqual([[notification]]);
});
