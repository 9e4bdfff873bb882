import { expect, test } from 'vitest';
import { createIntl } from '@/i18n/currentIntl';
import { getScheduledDeliveryDay } from './scheduledDeliveryDay';

test.each([
  ['2024-05-29T23:00', 'en', 'Today'],
  ['2024-05-30T00:30', 'en', 'Tomorrow'],
  ['2024-05-31T08:00', 'en', 'Friday'],
  ['2024-06-03T08:00', 'es', 'Lunes'],
  ['2024-05-28T12:00', 'en', 'Today'],
  ['2024-05-26T12:00', 'en', 'Sunday'],
])('a slot at %s is called, in %s, %s', (time, language, day) => {
  const wednesday = new Date('2024-05-29T00:00').getTime();
  expect(getScheduledDeliveryDay(new Date(time), createIntl(language), wednesday)).toBe(day);
});
