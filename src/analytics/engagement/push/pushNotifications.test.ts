import { act, screen } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { OutsideMessage } from '@/platform/browser/outsideMessages';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { subscribeToLinks } from '@/platform/navigation/links';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { configureChatService } from '../../chatService';
import { setupInAppListener } from '../inAppMessages';
import { setupPushNotificationsListener } from './pushNotifications';

const CHAT = { name: 'kustomer.app.chat.message.send' };
const DEFAULTS = {
  Network: 'CRM Marketing',
  Campaign: 'push',
  AdGroup: 'Missing AdGroup',
  Creative: 'Missing Creative',
};

const send = (data: OutsideMessage, origin = location.origin) =>
  act(async () => void window.dispatchEvent(new MessageEvent('message', { origin, data })));
const tap = (payload?: Record<string, unknown>, origin?: string) =>
  send({ kind: 'push opened', notification: { payload } }, origin);
const tracked = () => recordedCalls('analytics').map(({ operation, args }) => [operation, ...args]);
const closeDialog = () => act(async () => screen.getByText(/^(Close|Fechar|OK)$/).click());

/** Returns the list of the links that were opened. */
async function start() {
  const links: string[] = [];
  onTestFinished(subscribeToLinks((link) => links.push(link)));
  await renderHookWithApp(() => null);
  await configureChatService();
  await act(async () => onTestFinished(setupPushNotificationsListener()));
  return links;
}

beforeEach(() => {
  localStorage.clear();
  clearRecordedCalls();
});

test.for([
  [undefined, {}, []],
  [{ ab_uri: 'tovu://cart', NETWORK: 'mail', creative: 0 }, { Network: 'mail' }, ['tovu://cart']],
  [{ campaign: 'first', Campaign: 'later', AB_URI: 'tovu://cart' }, { Campaign: 'later' }, []],
  [{ aps: { 'thread-id': 'Kustomer.App.Chat' }, network: '' }, {}, []],
] as const)('a tap on %j is attributed and opens its link', async ([payload, named, opened]) => {
  const links = await start();
  await tap(payload);
  expect(tracked()).toEqual([['trackPushNotificationClicked', { ...DEFAULTS, ...named }]]);
  expect(links).toEqual(opened);
});

test('a message from another origin is no tap', async () => {
  await start();
  await tap({}, 'https://elsewhere.test');
  expect(tracked()).toEqual([]);
});

test('a chat push that launched the app opens its link once, and not the chat', async () => {
  await tap({ aps: { 'thread-id': 'kustomer.app.chat' }, ab_uri: 'tovu://terms' });
  const links = await start();
  await act(async () => setupPushNotificationsListener()());
  expect(tracked()).toEqual([['trackKustomerPushNotificationClicked']]);
  expect(links).toEqual(['tovu://terms']);
  expect(recordedCalls('chat').map(({ operation }) => operation)).not.toContain('show');
});

test('a tapped chat push opens the chat, which silences only chat pushes', async () => {
  localStorage.setItem('phone.permission.notifications', '"granted"');
  const present = vi.spyOn(window.parent, 'postMessage').mockImplementation(() => {});
  const receive = (payload: Record<string, unknown>) =>
    send({ kind: 'push received', notification: { payload } });
  const links = await start();

  await tap({ ...CHAT, ab_uri: 'tovu://cart' });
  expect(recordedCalls('chat').at(-1)).toMatchObject({ operation: 'show', args: ['activeChat'] });
  expect(links).toEqual([]);

  await receive(CHAT);
  expect(present).toHaveBeenCalledTimes(0);
  await receive({ name: 'offer' });
  expect(present).toHaveBeenCalledTimes(1);
  await closeDialog();
  await receive(CHAT);
  expect(present).toHaveBeenCalledTimes(2);
});

test.for([
  [
    { type: 'FULL', extras: { campaignId: 'c1', campaignName: 7 }, btns: [{ id: 4 }, {}] },
    [4, 0],
    { Type: 'full', 'Campaign ID': 'c1' },
  ],
  [{ type: 'poster' }, [], { Type: 'slideup' }],
] as const)('the in-app message %j is reported on arrival', async ([message, buttons, event]) => {
  onTestFinished(setupInAppListener().remove);
  await send({ kind: 'in-app message', message: JSON.stringify(message) });
  expect(recordedCalls('braze').map(({ operation, args }) => args[1] ?? operation)).toEqual([
    'logInAppMessageClicked',
    'logInAppMessageImpression',
    ...buttons,
  ]);
  expect(tracked()).toEqual([['trackInAppInterstitialViewed', event]]);
  await closeDialog();
});
