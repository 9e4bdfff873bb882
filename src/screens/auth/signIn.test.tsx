import { act, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { signInService } from '@/platform/services/signIn';
import { updateHubState } from '@/state/hub/hubSlice';
import { LOG } from '@/state/log/logger';
import { countriesLookup, setSelectedCountry } from '@/state/session/sessionSlice';
import { getAuthToken } from '@/state/user/authToken';
import { fill, press } from '@/testing/formActions';
import { GUEST_CART, openSignInFlow } from '@/testing/signInFlow';
import { wait } from '@/testing/wait';
import { openSession } from '../../../server/testing/customers.ts';
import { sendCode } from '../../../server/world/textCodes.ts';
import type { World } from '../../../server/world/world.ts';

const ANA = '11912345678';
const BRUNO = '11955550101';
const VERIFIED_BY_DIEGO = '11955550199';

afterEach(() => void vi.useRealTimers());

const expectCartWith = (params: object | undefined) =>
  waitFor(() => {
    expect(navigationRef.getCurrentRoute()?.name).toBe('CartScreen');
    expect(navigationRef.getCurrentRoute()?.params).toEqual(params);
  });

test('a known customer who signs in at checkout resumes the order, and no log holds the code', async () => {
  const logs = (['debug', 'info', 'error'] as const).map((level) => vi.spyOn(LOG, level));
  const trackOtp = vi.spyOn(AnalyticsService, 'trackEnterOtp');
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CheckoutScreen');
  await screen.findByText('+55 11 91234 5678');
  await app.enterCode(app.wrongCode());
  await screen.findByText('Incorrect code. Please try again');
  await app.enterCode('12345');
  expect(screen.queryByText('Incorrect code. Please try again')).toBeNull();
  await app.enterCode();

  await expectCartWith({ redirectedFrom: 'LoginScreen', redirectActionType: 'createOrder' });
  expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']);
  expect(app.store.getState().session.isLoggedIn).toBe(true);
  expect(app.store.getState().cart.productsMap).toEqual(GUEST_CART);
  expect(trackOtp.mock.calls).toEqual([[{ Status: 'Failure' }], [{ Status: 'Success' }]]);
  expect(JSON.stringify(logs.map((log) => log.mock.calls))).not.toContain(app.sentCode());
});

test('the sheet closes for the code screen, and the cart returns without an order', async () => {
  const app = await openSignInFlow();
  act(() => navigationRef.navigate('LoginModalScreen', { redirectAfterAuth: 'CartScreen' }));
  await fill('Phone Number', '1191');
  await press('Continue');
  await screen.findByText('Something went wrong. Please try again later');
  await fill('Phone Number', ANA);
  await press('Continue');
  await waitFor(() =>
    expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen', 'VerificationCodeScreen']),
  );
  await app.enterCode();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
});

test('an invalid number is refused without a text message; only typing formats it', async () => {
  const app = await openSignInFlow();
  await app.requestCode('1191');
  await screen.findByText('Incorrect phone number. Please try again');
  expect(app.world.textMessages).toEqual([]);

  const field = screen.getByRole<HTMLInputElement>('textbox');
  await fill('Phone Number', ANA);
  expect(field.value).toBe('(11) 91234-5678');
  expect(screen.queryByText('Incorrect phone number. Please try again')).toBeNull();
  await fill('Phone Number', '(11');
  expect(field.value).toBe('(11');
});

test.each(['LoginModalScreen', 'RequestNumberScreen'] as const)(
  '%s takes a pasted number with its country code, and selects that country',
  async (route) => {
    const app = await openSignInFlow();
    act(() => navigationRef.navigate(route));
    await fill('Phone Number', '+52 55 1234 5678');
    await screen.findByRole('button', { name: 'Country code +52' });
    const { value } = screen.getByRole<HTMLInputElement>('textbox');
    expect(value.replaceAll(' ', '')).toBe('5512345678');
    await press(/Continue|Next/);
    await screen.findByText('Code sent.');
    expect(app.world.textMessages.at(-1)?.phoneNumber).toBe('+525512345678');
  },
);

test.each([
  ['', '51987654321', '+5551987654321'],
  ['MX', '5512345678', '+525512345678'],
])(
  'before the countries have loaded, a number belongs to that of the address: "%s"',
  async (countryCode, number, expected) => {
    const app = await openSignInFlow();
    act(() => {
      app.store.dispatch(countriesLookup.fulfilled([], ''));
      app.store.dispatch(setSelectedCountry({ name: '', dialCode: '', flag: '', isoCode: '' }));
      app.store.dispatch(updateHubState({ deliveryAddress: { countryCode } }));
    });
    await app.requestCode(number);
    await screen.findByText('Code sent.');
    expect(app.world.textMessages.at(-1)?.phoneNumber).toBe(expected);
  },
);

test('an expired code is refused, and after 30 seconds a new one signs in', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CartScreen');
  await screen.findByText('Code sent.');
  app.control('advance-clock', { minutes: 6 });
  await app.enterCode();
  await screen.findByText('This code has expired. Please request a new one');

  await wait(29_000);
  expect(screen.queryByText('Send again.')).toBeNull();
  await wait(1000);
  expect(screen.queryByText(/has expired/)).toBeNull();
  const info = vi.spyOn(LOG, 'info');
  await press('Send again.');
  screen.getByText('Code sent.');
  await act(() =>
    vi.waitFor(() => expect(info).toHaveBeenCalledWith('Otp code has been sent successfully')),
  );
  vi.useRealTimers();
  await app.enterCode();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
});

test('a code that was never answered for can be requested again', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true, toFake: ['setTimeout', 'clearTimeout'] });
  const app = await openSignInFlow();
  const recover = app.interceptAll(() => new Promise(() => {}));
  await app.requestCode(ANA, 'CartScreen');
  await act(() => vi.advanceTimersByTimeAsync(15_000));
  await screen.findByText('Something went wrong. Please try again later');
  recover();
  await press('Continue');
  await screen.findByText('Code sent.');
});

const TOO_MANY_CODES = 'Too many codes requested. Please try again later';

function requestCodesElsewhere(world: World, count: number) {
  for (let sent = 0; sent < count; sent += 1) sendCode(world, world.signInCodes, `+55${ANA}`);
}

test.each([
  ['LoginModalScreen', 'Phone Number', 'Continue'],
  ['RequestNumberScreen', 'Phone Number', 'Next'],
] as const)('%s says when too many codes were requested', async (route, field, button) => {
  const app = await openSignInFlow();
  requestCodesElsewhere(app.world, 5);
  act(() => navigationRef.navigate(route));
  await fill(field, ANA);
  await press(button);
  await screen.findByText(TOO_MANY_CODES);
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
});

test('a refused request for a code is forgotten once another has succeeded', async () => {
  const app = await openSignInFlow();
  requestCodesElsewhere(app.world, 5);
  act(() => navigationRef.navigate('RequestNumberScreen'));
  await fill('Phone Number', ANA);
  await press('Next');
  await screen.findByText(TOO_MANY_CODES);
  app.control('advance-clock', { minutes: 60 });
  await press('Next');
  await screen.findByText('Code sent.');
  act(() => navigationRef.goBack());
  expect(screen.queryByText(TOO_MANY_CODES)).toBeNull();
});

test('a refused resend says so, and the earlier code still signs in', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const app = await openSignInFlow();
  requestCodesElsewhere(app.world, 4);
  await app.requestCode(ANA, 'CartScreen');
  await screen.findByText('Code sent.');
  await wait(30_000);
  await press('Send again.');
  await screen.findByText(TOO_MANY_CODES);
  expect(screen.queryByText('Code sent.')).toBeNull();
  const resend = screen.getByRole('button', { name: 'Send again.' });
  expect(resend.getAttribute('aria-disabled')).toBe('true');

  vi.useRealTimers();
  await app.enterCode();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
});

test('after five wrong codes the customer is told to wait', async () => {
  const app = await openSignInFlow();
  await app.requestCode(ANA);
  for (let tries = 0; tries < 5; tries += 1) {
    await app.enterCode(app.wrongCode());
    await screen.findByText('Incorrect code. Please try again');
    await app.enterCode('');
  }
  await app.enterCode();
  await screen.findByText('Too many failed attempts. Please try again a bit later');
  expect(app.store.getState().session.isLoggedIn).toBe(false);
});

test('a failed profile check leaves a guest on the code screen, where the same code then works', async () => {
  const app = await openSignInFlow();
  const undo = app.intercept('CheckUserV2', () => Response.json({ errors: [{ message: 'Down' }] }));
  await app.requestCode(ANA, 'CartScreen');
  await app.enterCode();
  await screen.findByText('Something went wrong, please try again.');
  expect(app.store.getState().session.isLoggedIn).toBe(false);

  undo();
  await app.enterCode('');
  await app.enterCode();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
});

test.each([
  ['another account has verified the number', VERIFIED_BY_DIEGO, false],
  ['the number cannot be checked', '11987654321', true],
])('a sign-up is undone when %s', async (_case, number, failsCheck) => {
  const app = await openSignInFlow({ flags: ['triggerMobileVerification'] });
  if (failsCheck) {
    app.intercept('getPhoneNumberStatus', () => Response.json({ errors: [{ message: 'Down' }] }));
  }
  await app.requestCode(number, 'CheckoutScreen');
  await app.enterCode();
  await screen.findByText(/already verified by another account/);
  expect(await getAuthToken()).toBeUndefined();
  await press('Cancel');
  await expectCartWith(undefined);
});

/** Holds the next response to a code or to a profile check. */
function holdNext(app: Awaited<ReturnType<typeof openSignInFlow>>, step: 'code' | 'profile') {
  const gate = Promise.withResolvers<void>();
  const started = Promise.withResolvers<void>();
  const hold = () => {
    started.resolve();
    return gate.promise;
  };
  if (step === 'code') {
    const { signInWithCode } = signInService;
    vi.spyOn(signInService, 'signInWithCode').mockImplementationOnce(async (...args) => {
      await hold();
      return signInWithCode(...args);
    });
  } else {
    const undo = app.intercept('CheckUserV2', async (_operation, forward) => {
      undo();
      await hold();
      return forward();
    });
  }
  return { started: started.promise, release: () => act(async () => gate.resolve()) };
}

test.each([
  ['code', 'nobody', undefined],
  ['profile', 'nobody', undefined],
  ['code', 'only the other number', BRUNO],
  ['profile', 'only the other number', BRUNO],
] as const)('after going back during the %s check, %s is signed in', async (step, _who, other) => {
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CartScreen');
  const check = holdNext(app, step);
  await app.enterCode();
  await check.started;
  act(() => navigationRef.goBack());

  if (other) {
    await app.requestCode(other, 'CartScreen');
    await screen.findByText('+55 11 95555 0101');
    await app.enterCode();
  }
  await check.release();
  if (other) await expectCartWith({ redirectedFrom: 'LoginScreen' });
  await waitFor(async () => {
    const session = app.world.sessions.get((await getAuthToken()) ?? '');
    const customer = app.world.people.get(session?.personId ?? '');
    expect(customer?.phoneNumber).toBe(other && `+55${other}`);
    expect(app.store.getState().user.id).toBe(customer?.id ?? '');
  });
});

test('a code that is corrected while the wrong one is checked signs in', async () => {
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CartScreen');
  const check = holdNext(app, 'code');
  await app.enterCode(app.wrongCode());
  await check.started;
  await app.enterCode();
  await check.release();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
});

test.each([
  ['nothing was typed', undefined],
  ['the right code was typed', (sent: string) => sent],
  ['a wrong code was typed', (sent: string) => (sent === '000000' ? '000001' : '000000')],
])('a code that the phone reads by itself signs in when %s', async (_case, typed) => {
  const verify = vi.spyOn(signInService, 'verifyPhoneNumber');
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CartScreen');
  await screen.findByText('Code sent.');
  const verificationId = app.world.signInCodes.get(`+55${ANA}`)?.id ?? '';
  if (typed) await app.enterCode(typed(app.sentCode()));
  act(() =>
    verify.mock.lastCall?.[1]({ state: 'AUTO_VERIFIED', verificationId, code: app.sentCode() }),
  );
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
  expect(app.store.getState().session.isLoggedIn).toBe(true);
});

test('a code that the phone reads for an earlier number is ignored', async () => {
  const verify = vi.spyOn(signInService, 'verifyPhoneNumber');
  const signInWithCode = vi.spyOn(signInService, 'signInWithCode');
  const app = await openSignInFlow();
  await app.requestCode(ANA, 'CartScreen');
  await screen.findByText('Code sent.');
  const code = app.sentCode();
  act(() => navigationRef.goBack());
  await app.requestCode(BRUNO, 'CartScreen');
  await screen.findByText('Code sent.');
  act(() => verify.mock.calls[0]?.[1]({ state: 'AUTO_VERIFIED', verificationId: 'earlier', code }));
  await app.enterCode();
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
  expect(signInWithCode).toHaveBeenCalledOnce();
});

test('a phone that is recognised without a code signs in', async () => {
  const app = await openSignInFlow();
  // The native SDK has neither value then, and needs them back unchanged.
  const nothing = { verificationId: null as never, code: null as never };
  vi.spyOn(signInService, 'verifyPhoneNumber').mockImplementation((_request, listener) =>
    listener({ state: 'AUTO_VERIFIED', ...nothing }),
  );
  const signInWithCode = vi.spyOn(signInService, 'signInWithCode').mockImplementation(async () => {
    localStorage.setItem('signIn.token', openSession(app.world, 'Ana').token);
  });
  await app.requestCode(ANA, 'CartScreen');
  await expectCartWith({ redirectedFrom: 'LoginScreen' });
  expect(signInWithCode.mock.calls).toEqual([[null, null]]);
});

test('the country picker searches, and its choice becomes the dial code', async () => {
  const app = await openSignInFlow();
  act(() => navigationRef.navigate('RequestNumberScreen'));
  await press('Country code +55');
  const listed = () => screen.queryAllByRole('radio').map((row) => row.textContent);
  for (const name of ['M.x', 'mexico', 'México ']) {
    await fill('Enter country name', name);
    expect(listed()).toEqual(['México(+52)']);
  }
  await fill('Enter country name', '(');
  expect(listed()).toEqual(['México(+52)']);
  await fill('Enter country name', 'zz');
  expect(listed()).toEqual([]);
  await fill('Enter country name', '57');
  screen.getByText('Other location');
  act(() => screen.getByRole('radio').click());

  await screen.findByRole('button', { name: 'Country code +57' });
  await fill('Phone Number', '321 1234567');
  await waitFor(() => expect(app.openRoutes()).not.toContain('AllCountriesListScreen'));
  await press('Next');
  await screen.findByText('+57 321 1234567');
});
