// @vitest-environment node
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createWorld } from '../world/world.ts';
import { createApp } from './createApp.ts';

const PHONE = '+5511987654321';

let world: ReturnType<typeof createWorld>;
let app: ReturnType<typeof createApp>;

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] });
  world = createWorld();
  app = createApp(world);
});
afterEach(() => void vi.useRealTimers());

async function post(path: string, body: object) {
  const url = `http://localhost/sign-in/${path}`;
  const response = await app(new Request(url, { method: 'POST', body: JSON.stringify(body) }));
  return (await response.json()) as { token?: string; code?: string; verificationId?: string };
}

async function ask(token: string, query: string) {
  const response = await app(
    new Request('http://localhost/graphql', {
      method: 'POST',
      headers: { 'content-type': 'application/json', authorization: token },
      body: JSON.stringify({ query }),
    }),
  );
  return (await response.json()) as { data?: unknown; errors?: { message: string }[] };
}

const checkUser = (token: string) =>
  ask(token, '{ checkUserV2 { profileStatus user { user_id } } }');

const confirm = (code: string, verificationId = world.signInCodes.get(PHONE)?.id) =>
  post('confirm', { verificationId, code });
const refused = { errors: [{ message: expect.stringContaining('Sign in first') }] };
const sentCode = () => world.textMessages.at(-1)?.code ?? '';
const wrongCode = () => (sentCode() === '000000' ? '000001' : '000000');

test('the code from the text message gives a token that authenticates requests until it expires', async () => {
  await post('send-code', { phoneNumber: PHONE });
  const { token = '' } = await confirm(sentCode());
  expect(await checkUser(token)).toEqual({
    data: { checkUserV2: { profileStatus: 'PROFILE_NOT_COMPLETED', user: null } },
  });

  expect(await checkUser('somebody')).toMatchObject(refused);
  vi.advanceTimersByTime(31 * 24 * 3_600_000);
  expect(await checkUser(token)).toMatchObject(refused);
  expect(await post('renew', { token })).toMatchObject({ code: 'auth/user-token-expired' });
});

test('a token from before the profile only completes the profile, and can be renewed', async () => {
  await post('send-code', { phoneNumber: PHONE });
  const { token = '' } = await confirm(sentCode());
  const insertUser = () =>
    ask(
      token,
      'mutation { insertUser(input: { user_metadata: { email: "a@b.test" } }) { email } }',
    );
  const completed = { data: { insertUser: { email: 'a@b.test' } } };
  expect(await insertUser()).toEqual(completed);
  expect(await checkUser(token)).toMatchObject(refused);
  expect(await insertUser()).toEqual(completed);

  const renewed = await post('renew', { token });
  expect(await checkUser(renewed.token ?? '')).toMatchObject({
    data: { checkUserV2: { profileStatus: 'PROFILE_COMPLETED' } },
  });
});

test('a code works once, expires after five minutes and allows five tries', async () => {
  expect(await post('send-code', { phoneNumber: '11 98765' })).toMatchObject({
    code: 'auth/invalid-phone-number',
  });

  await post('send-code', { phoneNumber: PHONE });
  expect(await confirm(wrongCode())).toMatchObject({ code: 'auth/invalid-verification-code' });
  expect(await confirm(sentCode())).toHaveProperty('token');
  expect(await confirm(sentCode())).toMatchObject({ code: 'auth/code-expired' });

  await post('send-code', { phoneNumber: PHONE });
  vi.advanceTimersByTime(5 * 60_000);
  expect(await confirm(sentCode())).toMatchObject({ code: 'auth/code-expired' });

  await post('send-code', { phoneNumber: PHONE });
  for (let tries = 0; tries < 5; tries += 1) await confirm(wrongCode());
  expect(await confirm(sentCode())).toMatchObject({ code: 'auth/too-many-requests' });
});

test('a number gets five codes an hour, unless it signs in with one', async () => {
  const send = (phoneNumber = PHONE) => post('send-code', { phoneNumber });
  const sendFive = async () => {
    for (let sends = 0; sends < 5; sends += 1)
      expect(await send()).toHaveProperty('verificationId');
  };
  await sendFive();
  expect(await send()).toMatchObject({ code: 'auth/too-many-requests' });
  expect(await send('+5511900000000')).toHaveProperty('verificationId');

  vi.advanceTimersByTime(3_600_000);
  await sendFive();
  await confirm(sentCode());
  expect(await send()).toHaveProperty('verificationId');
});

test('a new code makes the earlier verification id expire', async () => {
  const first = await post('send-code', { phoneNumber: PHONE });
  const second = await post('send-code', { phoneNumber: PHONE });
  expect(await confirm(sentCode(), first.verificationId)).toMatchObject({
    code: 'auth/code-expired',
  });
  expect(await confirm(sentCode(), second.verificationId)).toHaveProperty('token');
});
