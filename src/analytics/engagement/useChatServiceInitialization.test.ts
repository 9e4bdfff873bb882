import { act, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { supportChat } from '@/platform/services/supportChat';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { selectUnreadConversationCount } from '@/state/session/sessionSelectors';
import { connectServer } from '@/testing/connectServer';
import { createStore } from '@/testing/createStore';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { clearChatServiceUser, configureChatService, displayChatService } from '../chatService';
import { useChatServiceInitialization } from './useChatServiceInitialization';

beforeEach(() => {
  localStorage.clear();
  clearRecordedCalls();
});

test('a customer is logged in to the chat after signing in, and anew at another hub', async () => {
  const { world } = connectServer();
  const logIn = vi.spyOn(supportChat, 'logIn');
  const state = { hub: { hubId: 'first' } };
  const { store } = await renderHookWithApp(useChatServiceInitialization, { state });
  expect(logIn).not.toHaveBeenCalled();

  await act(async () => signIn(world, store));
  await waitFor(() => expect(logIn).toHaveBeenCalledTimes(1));
  await act(async () => store.dispatch(updateHubState({ hubId: 'second' })));
  await waitFor(() => expect(logIn).toHaveBeenCalledTimes(2));
  expect(new Set(logIn.mock.calls.flat()).size).toBe(2);
});

test('a token that arrives after a move to another country is not used', async () => {
  const { world, intercept } = connectServer();
  const logIn = vi.spyOn(supportChat, 'logIn');
  const tokens: PromiseWithResolvers<string>[] = [];
  intercept('getKustomerToken', async () => {
    const token = Promise.withResolvers<string>();
    tokens.push(token);
    return Response.json({ data: { getKustomerToken: { token: await token.promise } } });
  });
  const state = { hub: { hubId: 'first' } };
  const { store } = await renderHookWithApp(useChatServiceInitialization, { state });
  await act(async () => signIn(world, store));
  await waitFor(() => expect(tokens).toHaveLength(1));
  const abroad = { hubId: 'second', apiUrl: 'https://abroad.test/graphql' };
  await act(async () => store.dispatch(updateHubState(abroad)));
  await waitFor(() => expect(tokens).toHaveLength(2));

  tokens[0]?.resolve('late');
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  tokens[1]?.resolve('current');
  await waitFor(() => expect(logIn).toHaveBeenCalled());
  expect(logIn.mock.calls).toEqual([['current']]);
});

test('the unread count follows the chat, and a sign-out takes the push token away first', async () => {
  const store = createStore();
  await configureChatService({ language: 'br' });
  const data = { kind: 'chat message', text: 'Olá' };
  window.dispatchEvent(new MessageEvent('message', { origin: location.origin, data }));
  expect(selectUnreadConversationCount(store.getState())).toBe(1);
  await waitFor(() => expect(recordedCalls('chat')).toHaveLength(2));

  await clearChatServiceUser();
  expect(recordedCalls('chat').map(({ operation }) => operation)).toEqual([
    'configure',
    'setPushToken',
    'unsetPushToken',
    'logOut',
  ]);
  expect(selectUnreadConversationCount(store.getState())).toBe(0);
});

test.for([
  ['uninitialized', 0],
  ['configurationError', 1],
] as const)('opening a broken chat that is %s logs %i warnings', async ([status, count]) => {
  vi.spyOn(supportChat, 'getStatus').mockReturnValue(status);
  vi.spyOn(supportChat, 'show').mockRejectedValue(new Error('Not configured'));
  const warn = vi.spyOn(LOG, 'warn').mockImplementation(() => {});
  await displayChatService();
  expect(warn).toHaveBeenCalledTimes(count);
});
