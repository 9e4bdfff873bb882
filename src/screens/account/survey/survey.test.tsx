import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { selectCurrentUserSurvey } from '@/catalog/editorials/editorialsSelectors';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { logOutUser } from '@/session/logOutUser';
import { selectUserId } from '@/state/user/userSelectors';
import { openShop } from '@/testing/openShop';
import { renderHookWithApp, renderWithApp } from '@/testing/renderWithApp';
import { signIn } from '@/testing/signIn';
import { ProgressiveProfilingScreen } from '../progressiveProfiling/ProgressiveProfilingScreen';
import { ProgressiveProfilingErrorToast } from './ProgressiveProfilingErrorToast';
import { ProgressiveProfilingWidget } from './ProgressiveProfilingWidget';
import { useCurrentUserSurvey } from './useCurrentUserSurvey';

afterEach(clearRecordedCalls);

const choose = async (name: string) => fireEvent.click(await screen.findByRole('radio', { name }));
const events = () =>
  recordedCalls('analytics').flatMap(
    ({ operation }) => /^trackProgressiveProfiling(.*)/.exec(operation)?.[1] ?? [],
  );

async function openCard({ answered = [] as string[] } = {}) {
  const shop = await openShop({ customer: 'Ana' });
  const { store, world } = shop;
  const surveyChoices = { 'survey-shopping-habits': answered };
  Object.assign(world.people.get(selectUserId(store.getState()) ?? '') ?? {}, { surveyChoices });
  const card = await renderWithApp(
    <>
      <ProgressiveProfilingErrorToast />
      <ProgressiveProfilingWidget />
    </>,
    { store },
  );
  return { ...shop, ...card, record: () => selectCurrentUserSurvey(store.getState()) };
}

test('a survey continues where it was left, and goes once it is complete', async () => {
  const { record, variablesOf } = await openCard({ answered: ['household-2'] });
  await choose('Quase nunca');
  await screen.findByText('Tem algum bicho de estimação?');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  const answeredAt = Date.now();
  await choose('Gato');

  await waitFor(() => expect(record().survey).toBeUndefined());
  // These tests run with reduced motion, which must not cut the thank-you view short.
  expect(Date.now() - answeredAt).toBeGreaterThan(3000);
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(screen.queryByTestId('progressive-profiling-widget')).toBeNull();
  expect(events()).toEqual(['Answered', 'Viewed', 'Answered', 'TreeCompleted']);
  // The next survey would open under the finger.
  expect(variablesOf('GetCurrentUserSurvey')).toHaveLength(1);
});

test('of two quick taps the last is sent, even when the card is gone by then', async () => {
  const { variablesOf, record, unmount } = await openCard();
  await choose('Só para mim');
  fireEvent.click(screen.getByRole('radio', { name: 'Para três ou mais' }));
  unmount();

  await waitFor(() => expect(record().selectedQuestionIndex).toBe(1));
  const answers = [{ id: 'household-3', question: 'household' }];
  expect(variablesOf('UpdateSurveyProgress')).toEqual([
    { input: { id: 'survey-shopping-habits', answers } },
  ]);
});

test('an answer is not sent for the customer who signs in meanwhile', async () => {
  const { store, world, variablesOf } = await openCard();
  await choose('Só para mim');
  await act(async () => {
    logOutUser();
    await signIn(world, store, 'Bruno');
  });
  await act(() => new Promise((resolve) => setTimeout(resolve, 600)));
  expect(variablesOf('UpdateSurveyProgress')).toEqual([]);
});

test('a failed answer is reported, loses its highlight and can be given again', async () => {
  const { control } = await openCard();
  control('add-fault', { kind: 'graphql-error', operation: 'UpdateSurveyProgress' });
  await choose('Só para mim');
  await screen.findByText('An error occurred while submitting your answer.');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  expect(events()).toEqual([]);

  await choose('Só para mim');
  await screen.findByText(/Com que frequência/);
  expect(screen.queryByText(/An error occurred/)).toBeNull();
});

test('the sheet shows the survey that the card loaded, and steps back without a request', async () => {
  const { store, variablesOf, unmount } = await openCard({ answered: ['household-2'] });
  await screen.findByText(/Com que frequência/);
  unmount();
  await renderWithApp(<ProgressiveProfilingScreen />, { store });
  fireEvent.click(await screen.findByRole('button', { name: 'Back' }));

  await screen.findByText(/Para quantas pessoas/);
  expect(screen.queryByRole('button', { name: 'Back' })).toBeNull();
  expect(events()).toEqual(['Viewed']);
  expect(variablesOf('GetCurrentUserSurvey')).toHaveLength(1);
  expect(variablesOf('UpdateSurveyProgress')).toEqual([]);
});

test('a card whose survey is there stays when the server fails', async () => {
  const { store, control, variablesOf, unmount } = await openCard();
  await screen.findByText(/Para quantas pessoas/);
  unmount();
  control('add-fault', { kind: 'graphql-error', operation: 'GetCurrentUserSurvey' });
  await renderWithApp(<ProgressiveProfilingWidget />, { store });
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  screen.getByText(/Para quantas pessoas/);
  expect(variablesOf('GetCurrentUserSurvey')).toHaveLength(1);
});

test('a hub without a survey clears the one that was loaded', async () => {
  const { store, intercept, record, unmount } = await openCard();
  await screen.findByText(/Para quantas pessoas/);
  unmount();
  const getCurrentUserSurvey = { survey: null, answers: [], progress: 0 };
  intercept('GetCurrentUserSurvey', () => Response.json({ data: { getCurrentUserSurvey } }));
  await renderHookWithApp(() => useCurrentUserSurvey(true), { store });
  await waitFor(() => expect(record().survey).toBeUndefined());
});
