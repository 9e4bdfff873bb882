import { act } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { updateUserState } from './user/userSlice';
import { useRequest } from './useRequest';

async function open(latestWins = false) {
  const responses: PromiseWithResolvers<string>[] = [];
  const request = vi.fn<(name: string) => Promise<string>>(() => {
    const response = Promise.withResolvers<string>();
    responses.push(response);
    return response.promise;
  });
  const onDone = vi.fn<(result: string) => void>();
  const onError = vi.fn<(error: unknown) => void>();
  const onLeft = vi.fn<(result?: string) => void>();
  const app = await renderHookWithApp(
    () => useRequest(request, { onDone, onError, onLeft, latestWins }),
    { state: { user: { id: 'ana' } }, screens: { Other: () => null } },
  );
  const send = (name: string) => app.result.current[0](name);
  const isRunning = () => app.result.current[1];
  return { ...app, request, responses, onDone, onError, onLeft, send, isRunning };
}

test('a double tap sends one request, and a failure allows another', async () => {
  const { send, request, responses, onError, isRunning } = await open();
  act(() => {
    send('first');
    send('second');
  });
  expect([request.mock.calls, isRunning()]).toEqual([[['first']], true]);
  await act(async () => responses[0]?.reject(new Error('Down')));
  expect([onError.mock.calls.length, isRunning()]).toEqual([1, false]);
  act(() => send('third'));
  expect(request).toHaveBeenCalledTimes(2);
});

test('of several choices only the last one counts', async () => {
  const { send, responses, onDone } = await open(true);
  act(() => send('first'));
  act(() => send('second'));
  await act(async () => responses[1]?.resolve('second'));
  await act(async () => responses[0]?.resolve('first'));
  expect(onDone.mock.calls).toEqual([['second']]);
});

test.each([
  ['the screen was covered', () => navigationRef.navigate('Other' as never)],
  ['the screen was left', () => navigationRef.goBack()],
])('only `onLeft` follows once %s', async (_case, leave) => {
  const { send, responses, onDone, onLeft } = await open();
  act(() => send('first'));
  act(leave);
  await act(async () => responses[0]?.resolve('first'));
  expect([onDone.mock.calls, onLeft.mock.calls]).toEqual([[], [['first']]]);
});

test('nothing follows once another customer is signed in', async () => {
  const { store, send, responses, onDone, onLeft } = await open();
  act(() => send('first'));
  act(() => void store.dispatch(updateUserState({ id: 'bruno' })));
  await act(async () => responses[0]?.resolve('first'));
  expect([onDone.mock.calls, onLeft.mock.calls]).toEqual([[], []]);
});
