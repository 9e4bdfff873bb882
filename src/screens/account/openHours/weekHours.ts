import type { IntlShape } from 'react-intl';
import type { HubEta, OpeningHours } from '@/state/hub/hubTypes';

const DAYS = ['M', 'T', 'W', 'Th', 'F', 'Sa', 'Su'] as const;

/** Each day's first interval, from Monday on; undefined for a day on which the hub is closed. */
export const mapWeekHours = (weekHours: HubEta['weekHours']): (OpeningHours | undefined)[] =>
  weekHours ? DAYS.map((day) => weekHours[day]?.[0]) : [];

/** "HH:mm" in the locale's own form; any other text is shown as it is. */
export function formatHours(time: string | undefined, intl: IntlShape): string {
  const [, hours, minutes] = /^(\d{1,2}):(\d{2})/.exec(time ?? '') ?? [];
  if (!hours) return time ?? '';
  // In UTC, where no change to summer time skips an hour.
  const instant = Date.UTC(2000, 0, 1, Number(hours), Number(minutes));
  return intl.formatTime(instant, { hour: '2-digit', minute: '2-digit', timeZone: 'UTC' });
}
