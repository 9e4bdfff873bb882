import { expect, test, vi } from 'vitest';
import { signInService } from '@/platform/services/signIn';
import { SignInError } from '@/platform/services/signInError';
import { LOG } from '../log/logger';
import { clearCurrentUserData, confirmSignInCode, getAuthToken } from './authToken';

test.each([
  ['auth/no-current-user', []],
  ['auth/expired', [['Could not get the token from firebase. Error: too late']]],
])('without a token because of "%s", the log says %j', async (code, lines) => {
  const error = vi.spyOn(LOG, 'error');
  vi.spyOn(signInService, 'getIdToken').mockRejectedValue(new SignInError(code, 'too late'));
  expect(await getAuthToken({ forceRefresh: true })).toBeUndefined();
  expect(error.mock.calls).toEqual(lines);
});

test('an accepted code is not sent again when only its token has failed', async () => {
  const send = vi.spyOn(signInService, 'signInWithCode').mockResolvedValue();
  vi.spyOn(signInService, 'getIdToken')
    .mockRejectedValueOnce(new SignInError('auth/network-request-failed', 'No network'))
    .mockResolvedValueOnce('token');
  await expect(confirmSignInCode('id', '123456')).rejects.toThrow('No network');
  expect(await confirmSignInCode('id', '123456')).toBe('token');
  expect(send).toHaveBeenCalledOnce();
});

test('a code that was accepted before a sign-out signs nobody in after it', async () => {
  const send = vi.spyOn(signInService, 'signInWithCode').mockResolvedValue();
  vi.spyOn(signInService, 'getIdToken').mockResolvedValue('token');
  await confirmSignInCode('before', '123456');
  await clearCurrentUserData();
  await confirmSignInCode('before', '123456');
  expect(send).toHaveBeenCalledTimes(2);
});
