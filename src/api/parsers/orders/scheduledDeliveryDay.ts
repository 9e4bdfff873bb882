import type { IntlShape } from 'react-intl';

const DAY_MS = 24 * 60 * 60 * 1000;

/**
 * The day of a delivery as customers call it: "Today", "Tomorrow" or the weekday. `today` is the
 * start of the current day, from `useToday`.
 */
export function getScheduledDeliveryDay(time: Date, intl: IntlShape, today: number): string {
  // Counted on the calendar: a day on which the clocks change is not 24 hours long.
  const clockOf = (moment: Date) => moment.getTime() - moment.getTimezoneOffset() * 60_000;
  const days = Math.trunc((clockOf(time) - clockOf(new Date(today))) / DAY_MS);
  if (days === 0) return intl.formatMessage({ defaultMessage: 'Today' });
  if (days === 1) return intl.formatMessage({ defaultMessage: 'Tomorrow' });
  const weekday = intl.formatDate(time, { weekday: 'long' });
  return weekday.charAt(0).toUpperCase() + weekday.slice(1);
}
