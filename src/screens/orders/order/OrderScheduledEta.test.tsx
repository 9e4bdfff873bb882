import { act, screen } from '@testing-library/react';
import { afterEach, test, vi } from 'vitest';
import { renderWithApp } from '@/testing/renderWithApp';
import { OrderScheduledEta } from './OrderScheduledEta';

afterEach(() => vi.useRealTimers());

test.each([
  ['at midnight', () => vi.advanceTimersByTime(90 * 60_000)],
  [
    'when the customer returns in the morning',
    () => {
      // Timers have stood still meanwhile.
      vi.setSystemTime(new Date('2024-05-30T08:30'));
      document.dispatchEvent(new Event('visibilitychange'));
    },
  ],
])('the slot of tomorrow is called "Today" %s', async (_when, pass) => {
  vi.useFakeTimers({ now: new Date('2024-05-29T22:30') });
  await renderWithApp(
    <OrderScheduledEta beginSlot="2024-05-30T09:00" endSlot="2024-05-30T10:00" />,
  );
  screen.getByText(/^Scheduled: Tomorrow • 05\/30/);
  act(pass);
  screen.getByText(/^Scheduled: Today • 05\/30/);
});
