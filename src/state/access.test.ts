import { expect, test } from 'vitest';
import { createStore } from '@/testing/createStore';
import { asyncThunksOf, isDropped } from './access';
import { setSessionId } from './session/sessionSlice';
import { updateUserState } from './user/userSlice';

test.each([
  ['ana', 'written', false],
  ['bruno', '', true],
])('when ana’s response arrives for %s, "%s" is stored', async (id, sessionId, isGone) => {
  const store = createStore({ user: { id: 'ana' } });
  const response = Promise.withResolvers<void>();
  const write = asyncThunksOf(({ user }) => user.id)('write', async (_: void, { dispatch }) => {
    await response.promise;
    dispatch(setSessionId('written'));
  });
  const outcome = store.dispatch(write());
  store.dispatch(updateUserState({ id }));
  response.resolve();
  const error = await outcome.unwrap().catch((reason: unknown) => reason);
  expect(isDropped(error)).toBe(isGone);
  expect(store.getState().session.sessionId).toBe(sessionId);
});
