import { fireEvent, screen, waitFor } from '@testing-library/react';
import { type ComponentProps, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { logOutUser } from '@/session/logOutUser';
import { getMobileVerificationModalPreference } from '@/session/mobileVerificationPreference';
import { LOG } from '@/state/log/logger';
import { fill, press } from '@/testing/formActions';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { openSignInFlow } from '@/testing/signInFlow';
import { openSession } from '../../../../server/testing/customers.ts';
import { MobileVerificationRequestModal } from './MobileVerificationRequestModal';
import { useMobileVerification } from './useMobileVerification';

const PAULA = '11955550105';

type PromptProps = Partial<ComponentProps<typeof MobileVerificationRequestModal>>;

function Prompt(props: PromptProps) {
  const [open, setOpen] = useState(true);
  return (
    <MobileVerificationRequestModal
      redirectAfterAuth="CheckoutScreen"
      {...{ open, setOpen, ...props }}
    />
  );
}

const openPrompt = (props?: PromptProps) =>
  openSignInFlow({
    customer: 'Paula',
    flags: ['triggerMobileVerification'],
    cart: <Prompt {...props} />,
  });

async function requestCode(number: string) {
  const app = await openPrompt();
  await press('Verify Phone Number');
  await fill('Phone Number', number);
  await press('Next');
  await screen.findByText('Code sent.');
  return app;
}

test('a verified customer returns to the cart, and no log holds their number', async () => {
  const info = vi.spyOn(LOG, 'info');
  const app = await requestCode(PAULA);
  await app.enterCode();
  await waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
  expect(navigationRef.getCurrentRoute()?.params).toBeUndefined();
  expect(app.store.getState().user.isPhoneVerified).toBe(true);
  expect(JSON.stringify(info.mock.calls)).not.toContain(PAULA);
});

test('a code that is corrected while the wrong one is checked verifies the phone', async () => {
  const app = await requestCode(PAULA);
  const gate = Promise.withResolvers<void>();
  const undo = app.intercept('completePhoneNumberVerification', async (_operation, forward) => {
    undo();
    await gate.promise;
    return forward();
  });
  await app.enterCode(app.wrongCode());
  await waitFor(() => expect(app.variablesOf('completePhoneNumberVerification')).toHaveLength(1));
  await app.enterCode();
  gate.resolve();
  await waitFor(() => expect(app.openRoutes()).toEqual(['ScreenBelow', 'CartScreen']));
});

test("with another account's number, the customer can sign in to that account", async () => {
  const app = await requestCode('11912345678');
  await app.enterCode();
  await press('Login with your phone number');
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()).toMatchObject({
      name: 'LoginScreen',
      params: { redirectAfterAuth: 'CheckoutScreen' },
    }),
  );
  expect(app.store.getState().session.isLoggedIn).toBe(false);
});

test('the prompt stores its box, and "Maybe later" lets the order through', async () => {
  const track = vi.spyOn(AnalyticsService, 'trackMobileVerificationModalClicked');
  const props = {
    onMaybeLaterClick: vi.fn<() => void>(),
    setForceToPassVerificationModal: vi.fn<(isForced: boolean) => void>(),
  };
  await openPrompt(props);
  for (const stored of [true, false]) {
    fireEvent.click(screen.getByRole('checkbox'));
    await waitFor(async () =>
      expect(Boolean(await getMobileVerificationModalPreference())).toBe(stored),
    );
  }
  await press('Maybe later');
  expect(props.onMaybeLaterClick).toHaveBeenCalledOnce();
  expect(props.setForceToPassVerificationModal.mock.calls).toEqual([[true]]);
  expect(track.mock.calls).toEqual([
    [{ 'Option Selected': "Don't show again" }],
    [{ 'Option Selected': 'Maybe later' }],
  ]);
});

async function openVerification() {
  const shop = await openShop({ customer: 'Paula' });
  const { result } = await renderHookWithApp(useMobileVerification, { store: shop.store });
  return { ...shop, ...result.current };
}

const internalErr = { internalErr: true };
const tooMany = { errorCode: 'auth/too-many-requests' };

test.each([
  ['60200', { invalidPhoneNumber: true }, internalErr],
  ['60203', {}, tooMany],
  ['60202', internalErr, tooMany],
  ['20404', internalErr, { errorCode: 'auth/invalid-verification-code' }],
  ['no record', internalErr, internalErr],
])("the server's %s means one thing on start and another on check", async (code, start, check) => {
  const shop = await openVerification();
  const record = code === 'no record' ? null : { error: true, errorCode: code, message: '' };
  shop.intercept('*', ({ name }) => Response.json({ data: { [name]: record } }));
  expect(await shop.startMobileVerification(`+55${PAULA}`)).toEqual(start);
  expect(await shop.completeMobileVerification(`+55${PAULA}`, '123456')).toEqual(check);
});

test('a failed reload after the check keeps the customer, now verified', async () => {
  const shop = await openVerification();
  shop.intercept('CheckUserV2', () => Response.json({ errors: [{ message: 'Down' }] }));
  await shop.startMobileVerification(`+55${PAULA}`);
  const code = shop.world.textMessages[0]?.code ?? '';
  expect(await shop.completeMobileVerification(`+55${PAULA}`, code)).toEqual({});
  expect(shop.store.getState().user).toMatchObject({ firstName: 'Paula', isPhoneVerified: true });
  // Again, by a customer whose screen was covered when the result came: the code is used up.
  expect(await shop.completeMobileVerification(`+55${PAULA}`, code)).toEqual({});
});

test('a code whose response was lost has verified the number, and is sent once', async () => {
  const shop = await openVerification();
  await shop.startMobileVerification(`+55${PAULA}`);
  const code = shop.world.textMessages[0]?.code ?? '';
  shop.control('add-fault', { kind: 'drop-after', operation: 'completePhoneNumberVerification' });
  expect(await shop.completeMobileVerification(`+55${PAULA}`, code)).toEqual({});
  expect(shop.variablesOf('completePhoneNumberVerification')).toHaveLength(1);
  expect(shop.store.getState().user.isPhoneVerified).toBe(true);
});

test('while the network is down a code fails, and succeeds when it is tried again', async () => {
  const shop = await openVerification();
  await shop.startMobileVerification(`+55${PAULA}`);
  const code = shop.world.textMessages[0]?.code ?? '';
  const fault = { kind: 'drop-after', operation: 'completePhoneNumberVerification' };
  shop.control('add-fault', fault);
  const restore = shop.intercept('CheckUserV2', () => Response.error());
  expect(await shop.completeMobileVerification(`+55${PAULA}`, code)).toEqual(internalErr);
  restore();
  expect(await shop.completeMobileVerification(`+55${PAULA}`, code)).toEqual({});
});

test.each(['completePhoneNumberVerification', 'CheckUserV2'])(
  'a late response to %s does not verify the next customer',
  async (operation) => {
    const shop = await openVerification();
    await shop.startMobileVerification(`+55${PAULA}`);
    const gate = Promise.withResolvers<void>();
    const undo = shop.intercept(operation, async (_operation, forward) => {
      undo();
      await gate.promise;
      return operation === 'CheckUserV2' ? Response.error() : forward();
    });
    const code = shop.world.textMessages[0]?.code ?? '';
    const check = shop.completeMobileVerification(`+55${PAULA}`, code);
    await waitFor(() => expect(shop.operations.at(-1)?.name).toBe(operation));

    logOutUser();
    const diego = openSession(shop.world, 'Diego').person;
    diego.isUnverified = true;
    await signIn(shop.world, shop.store, 'Diego');
    gate.resolve();
    await check;
    expect(shop.store.getState().user).toMatchObject({ id: diego.id, isPhoneVerified: false });
  },
);
