import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import { navigationRef } from '@/platform/navigation/navigationRef';
import { logOutUser } from '@/session/logOutUser';
import { fill, press } from '@/testing/formActions';
import { moveTo, openShop } from '@/testing/openShop';
import { renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { AccountSettingsScreen } from './accountSettings/AccountSettingsScreen';
import { ProgressiveProfilingWidget } from './survey/ProgressiveProfilingWidget';
import { useCurrentUserSurvey } from './survey/useCurrentUserSurvey';

type Shop = Awaited<ReturnType<typeof openShop>>;

const requests = {
  disableAccount: async () => {
    await press('Delete account');
    await press('Delete');
  },
  UpdateUser: async () => {
    await press('Edit: First Name');
    await fill('First Name', 'Anita');
    await press('Save');
  },
  UpdateSurveyProgress: async () =>
    fireEvent.click(await screen.findByRole('radio', { name: 'Só para mim' })),
};

const ways = {
  'going back': async () => navigationRef.goBack(),
  'moving to Mexico City': async ({ store }: Shop) => {
    await moveTo(store, 'Mexico City');
    await waitFor(() => expect(selectCurrentUserSurvey(store.getState()).survey).toBeUndefined());
  },
  'Bruno has signed in': async ({ world, store }: Shop) => {
    logOutUser();
    await signIn(world, store, 'Bruno');
  },
};

test.each([
  ['disableAccount', 'going back', ''],
  ['disableAccount', 'Bruno has signed in', 'Bruno'],
  ['UpdateUser', 'going back', 'Anita'],
  ['UpdateUser', 'Bruno has signed in', 'Bruno'],
  ['UpdateSurveyProgress', 'moving to Mexico City', 'Ana'],
  ['UpdateSurveyProgress', 'Bruno has signed in', 'Bruno'],
] as const)('a response to %s after %s leaves "%s" signed in', async (name, way, firstName) => {
  const shop = await openShop({ customer: 'Ana' });
  const { store, variablesOf } = shop;
  const response = Promise.withResolvers<void>();
  shop.intercept(name, async (_operation, forward) => {
    const held = await forward();
    await response.promise;
    return held;
  });
  const Card = () => {
    useCurrentUserSurvey(true);
    return <ProgressiveProfilingWidget />;
  };
  await renderWithApp(
    <>
      <Card />
      <AccountSettingsScreen />
    </>,
    { store },
  );
  await requests[name]();
  await waitFor(() => expect(variablesOf(name)).toHaveLength(1));
  await act(() => ways[way](shop));
  const { survey } = selectCurrentUserSurvey(store.getState());

  await act(async () => {
    response.resolve();
    await new Promise((resolve) => setTimeout(resolve, 200));
  });
  expect(store.getState().user.firstName).toBe(firstName);
  expect(selectCurrentUserSurvey(store.getState()).survey).toBe(firstName ? survey : undefined);
});
