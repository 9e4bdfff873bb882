import { expect, test, vi } from 'vitest';
import { signInService } from '@/platform/services/signIn';
import { SignInError } from '@/platform/services/signInError';
import { LOG } from '../log/logger';
import { getAuthToken } from './authToken';

test.each([
  ['auth/no-current-user', []],
  ['auth/expired', [['Could not get the token from firebase. Error: too late']]],
])('without a token because of "%s", the log says %j', async (code, lines) => {
  const error = vi.spyOn(LOG, 'error');
  vi.spyOn(signInService, 'getIdToken').mockRejectedValue(new SignInError(code, 'too late'));
  expect(await getAuthToken({ forceRefresh: true })).toBeUndefined();
  expect(error.mock.calls).toEqual(lines);
});
