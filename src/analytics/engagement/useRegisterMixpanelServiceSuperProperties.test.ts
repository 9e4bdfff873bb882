import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { recordedCalls } from '@/platform/browser/recorder';
import { setUserState } from '@/state/user/userSlice';
import { connectServer } from '@/testing/connectServer';
import { renderHookWithApp } from '@/testing/renderWithApp';
import { useRegisterMixpanelServiceSuperProperties } from './useRegisterMixpanelServiceSuperProperties';

const registered = () => recordedCalls('mixpanel').map(({ args }) => args[0]);

test('the super properties follow a sign-in, and a render alone registers nothing', async () => {
  connectServer();
  const state = { hub: { hubId: 'hub', deliveryAddress: { lat: 0, lng: -51.1 } } };
  const { store, rerender } = await renderHookWithApp(
    () => useRegisterMixpanelServiceSuperProperties(),
    { state },
  );
  expect(registered().at(-1)).toMatchObject({
    'User ID': '',
    'Logged In': 'Logged Out',
    'Notifications Enabled': 'denied',
    'User Latitude': null,
    'User Delivery Hub': 'hub',
  });

  const { length } = registered();
  rerender();
  expect(registered()).toHaveLength(length);

  const user = { user_id: 'ana', loginType: 'phone', phone_verified: true };
  await act(async () => store.dispatch(setUserState({ profileStatus: 'PROFILE_COMPLETED', user })));
  expect(registered().at(-1)).toMatchObject({
    'User ID': 'ana',
    'Logged In': 'Logged In',
    'Login Type': 'Mobile',
    'Phone Verified': true,
  });
});
