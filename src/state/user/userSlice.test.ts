import { expect, test } from 'vitest';
import { type UserCheck, setUserState, userSlice } from './userSlice';

test.each([
  [7, '7'],
  ['ana', 'ana'],
  [null, undefined],
])('the user_id %j becomes %j', (user_id, id) => {
  const check = { profileStatus: 'PROFILE_COMPLETED', user: { user_id } } as UserCheck;
  expect(userSlice.reducer(undefined, setUserState(check)).id).toBe(id);
});
