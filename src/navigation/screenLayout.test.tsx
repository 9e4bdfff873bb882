import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { useStaticContentsQuery } from '@/api/operations.generated';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
import { connectServer } from '@/testing/connectServer';
import { renderWithApp } from '@/testing/renderWithApp';

let isBroken: boolean;

function Page() {
  if (isBroken) throw new Error('A price without a currency');
  return <Text>Content</Text>;
}

beforeEach(() => {
  isBroken = true;
  clearRecordedCalls();
});

test('a screen that crashes is reported, and works once the reason has gone', async () => {
  await renderWithApp(<Page />);
  expect(recordedCalls('crashReports')).toMatchObject([
    { operation: 'recordError', args: [{ message: 'A price without a currency' }] },
  ]);
  isBroken = false;
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  expect(screen.getByText('Content')).toBeTruthy();
});

test('a screen that keeps crashing can be left', async () => {
  const { openRoutes } = await renderWithApp(<Page />);
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  fireEvent.click(screen.getByRole('button', { name: 'Back' }));
  expect(openRoutes()).toEqual(['ScreenBelow']);
});

test('a screen that crashes on what was cached asks the server again', async () => {
  const { intercept } = connectServer();
  const respondWith = (html: unknown) =>
    intercept('staticContents', () =>
      Response.json({ data: { staticContents: [{ __typename: 'Page', content: { html } }] } }),
    );
  function Terms() {
    const { data } = useStaticContentsQuery({ variables: { where: { code: 'terms' } } });
    return <Text>{data?.staticContents?.[0]?.content?.html}</Text>;
  }
  respondWith({ broken: true });
  await renderWithApp(<Terms />);
  const retry = await screen.findByRole('button', { name: 'Try Again' });
  respondWith('The terms');
  fireEvent.click(retry);
  expect(await screen.findByText('The terms')).toBeTruthy();
});
