// @vitest-environment node
import { expect, test } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { findByPhone } from '../../world/people.ts';
import { createWorld } from '../../world/world.ts';

const UNVERIFIED = '+5511955550105';
const WITHOUT_PROFILE = '+5511955550199';

function signedInAs(phoneNumber: string) {
  const world = createWorld();
  return { world, ask: createAsk(world, findByPhone(world, phoneNumber)?.id) };
}

test('a profile needs an e-mail, and does not verify a number that another account has', async () => {
  const { ask } = signedInAs(WITHOUT_PROFILE);
  const insert = (email: string) =>
    ask(
      'mutation ($input: Credintials) { insertUser(input: $input) { email phone_number phone_verified } }',
      { input: { user_metadata: { email, phone_number: '+' } } },
    );
  expect((await insert('')).errors?.[0]?.message).toBe(
    'SequelizeValidationError: notNull Violation: User.email cannot be null',
  );
  const user = { email: 'a@example.com', phone_number: WITHOUT_PROFILE, phone_verified: false };
  expect((await insert('a@example.com')).data.insertUser).toEqual(user);
  expect((await insert('b@example.com')).data.insertUser).toEqual(user);
});

test('a verification limits its sends and its tries', async () => {
  const { ask } = signedInAs(UNVERIFIED);
  const errorOf = async (field: string) =>
    (await ask(`mutation { result: ${field} { errorCode } }`)).data.result.errorCode;
  const sixTimes = async (field: string) => {
    const errors = [];
    for (let count = 0; count < 6; count += 1) errors.push(await errorOf(field));
    return errors.slice(-2);
  };
  const number = `phoneNumber: "${UNVERIFIED}"`;
  expect(await errorOf('startPhoneNumberVerification(phoneNumber: "+551")')).toBe('60200');
  expect(await sixTimes(`startPhoneNumberVerification(${number})`)).toEqual([null, '60203']);
  expect(await sixTimes(`completePhoneNumberVerification(${number}, code: "x")`)).toEqual([
    '20404',
    '60202',
  ]);
});
