import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { beforeEach, expect, test } from 'vitest';
import { clearRecordedCalls, recordedCalls } from '@/platform/browser/recorder';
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
