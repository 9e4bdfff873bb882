import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { navigationRef } from '@/platform/navigation/navigationRef';
import type { FlagKey } from '@/state/flags/featureFlags';
import { getAuthToken } from '@/state/user/authToken';
import { fill, isEnabled, press } from '@/testing/formActions';
import { GUEST_CART, openSignInFlow } from '@/testing/signInFlow';

const tick = (name: RegExp) => fireEvent.click(screen.getByRole('checkbox', { name }));

async function fillProfile(flags: FlagKey[] = []) {
  const app = await openSignInFlow({ flags });
  await app.requestCode('11987654321', 'CheckoutScreen');
  await app.enterCode();
  await fill('First Name', 'Lia ');
  await fill('Last Name', 'Souza');
  await fill('Email', 'lia@example.com');
  return app;
}

test('a new customer accepts the terms, completes the profile and resumes the order', async () => {
  const app = await fillProfile();
  await press('Complete');
  screen.getByText('This field is required');
  expect(app.variablesOf('insertUser')).toEqual([]);

  tick(/By creating an account/);
  await press('Complete');
  await waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
  // One each for the code and the profile: with an older token, the second would be refused first.
  expect(app.variablesOf('CheckUserV2')).toHaveLength(2);
  expect(navigationRef.getCurrentRoute()?.params).toMatchObject({
    redirectActionType: 'createOrder',
  });
  expect(app.variablesOf('insertUser')).toMatchObject([{ input: { first_name: 'Lia' } }]);
  expect(app.store.getState().cart.productsMap).toEqual(GUEST_CART);
  expect(app.store.getState().user).toMatchObject({
    name: 'Lia Souza',
    phoneNumber: '+5511987654321',
    isPhoneVerified: true,
    isNewsLetterChecked: true,
  });
});

test.each([
  ['the profile', 'insertUser', 'drop-after'],
  ['the new token', '/sign-in/renew', 'drop-before'],
])(
  'a new customer is signed in although the response with %s is lost',
  async (_what, operation, kind) => {
    const app = await fillProfile();
    app.control('add-fault', { kind, operation });
    tick(/By creating an account/);
    await press('Complete');
    await waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
    expect(app.store.getState().user).toMatchObject({ name: 'Lia Souza' });
  },
);

test('a new customer is signed in although the server refuses a profile that it has already', async () => {
  const app = await fillProfile();
  app.intercept('insertUser', async (_operation, forward) => {
    await forward();
    return Response.json({ errors: [{ message: 'The profile exists' }] });
  });
  tick(/By creating an account/);
  await press('Complete');
  await waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
  expect(app.store.getState().user).toMatchObject({ name: 'Lia Souza' });
});

test('where the hub asks for them, the birth date must be real and the newsletter starts unticked', async () => {
  const app = await fillProfile(['showAgeVerificationAfterLogin', 'displayNewsletterConsent']);
  tick(/By creating an account/);
  await fill('Birth date', '31021990');
  fireEvent.blur(screen.getByRole('textbox', { name: 'Birth date' }));
  screen.getByText('Invalid birth date');
  expect(isEnabled('Complete')).toBe(false);
  await fill('Birth date', '28/02/1990');
  await press('Complete');
  await waitFor(() => expect(app.store.getState().session.isLoggedIn).toBe(true));
  expect(app.variablesOf('insertUser')).toMatchObject([
    { input: { user_metadata: { birthdate: '28/02/1990', newsLetterIsChecked: false } } },
  ]);
});

test.each([
  ['SequelizeValidationError: notNull Violation: User.email cannot be null', /identify/, false],
  ['User.email cannot be null', /Something went wrong/, true],
])('closing the notice of the failure "%s"', async (message, notice, staysSignedIn) => {
  const app = await fillProfile();
  app.intercept('insertUser', () => Response.json({ errors: [{ message }] }));
  tick(/By creating an account/);
  await press('Complete');
  await screen.findByText(notice);
  await press('Close');
  expect(app.openRoutes()?.includes('AuthStack')).toBe(staysSignedIn);
  expect(Boolean(await getAuthToken())).toBe(staysSignedIn);
});

test('the notice of a failure goes with the next try', async () => {
  const app = await fillProfile();
  app.intercept('insertUser', () => Response.json({ errors: [{ message: 'Down' }] }));
  tick(/By creating an account/);
  await press('Complete');
  await screen.findByText(/Something went wrong/);
  app.intercept('insertUser', () => new Promise(() => {}));
  await press('Complete');
  expect(screen.queryByText(/Something went wrong/)).toBeNull();
});

test('going back asks first, and then signs out', async () => {
  const app = await fillProfile();
  fireEvent.click(screen.getByTestId('back-button'));
  await press('Cancel');
  expect(navigationRef.getCurrentRoute()?.name).toBe('CreateUserScreen');
  fireEvent.click(screen.getByTestId('back-button'));
  await press('Yes');
  expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']);
  expect(app.store.getState().user.authStatus).toBe('NEW_USER');
  expect(await getAuthToken()).toBeUndefined();
});
