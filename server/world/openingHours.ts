/*
 * Tells from a hub's weekly hours whether it is open and when it opens next. Both answers turn the
 * moment into a weekday number and a time in the hub's time zone, then read that day's ranges.
 * Times are zero-padded strings, so comparing them as text gives clock order.
 */
import { memoize } from 'es-toolkit/function';
import type { OpenTime, WeekDay } from '../schema/types.generated.ts';
import type { DayKey, Hub } from './shop.ts';

/**
 * Both lists start on Sunday, so one index fits both.
 */
const dayKeys: DayKey[] = ['Su', 'M', 'T', 'W', 'Th', 'F', 'Sa'];
const weekDays: WeekDay[] = ['SUN', 'MON', 'TUE', 'WED', 'THU', 'FRI', 'SAT'];

/**
 * With `h23` midnight is "00", not "24", as the text comparison needs.
 */
const clockFormat = memoize(
  (timeZone: string) =>
    new Intl.DateTimeFormat('en-US', {
      timeZone,
      weekday: 'short',
      hour: '2-digit',
      minute: '2-digit',
      hourCycle: 'h23',
    }),
);

/** The day of the week (0 is Sunday) and the time as "HH:mm" in the hub's time zone. */
function hubClock({ timeZone }: Hub, now: number): { day: number; time: string } {
  const parts = clockFormat(timeZone).formatToParts(now);
  const part = (type: string) => parts.find((entry) => entry.type === type)?.value ?? '';
  return {
    day: weekDays.findIndex((day) => day === part('weekday').toUpperCase()),
    time: `${part('hour')}:${part('minute')}`,
  };
}

const hoursOf = (hub: Hub, day: number) => hub.weekHours[dayKeys[day % 7] as DayKey];

export function isHubOpen(hub: Hub, now: number): boolean {
  if (hub.doors !== 'clock') return hub.doors === 'open';
  const { day, time } = hubClock(hub, now);
  return hoursOf(hub, day).some(({ open, close }) => open <= time && time <= close);
}

/** When a hub opens next, within a week; null for a hub without hours. */
export function nextOpening(hub: Hub, now: number): OpenTime | null {
  const { day, time } = hubClock(hub, now);
  for (let ahead = 0; ahead <= 7; ahead += 1) {
    // Step 7 is today's weekday again: if the only opening is Monday 08:00, asking on Monday at
    // 10:00 gives MON 08:00.
    const next = hoursOf(hub, day + ahead).find(({ open }) => ahead > 0 || open > time);
    if (next) return { day: weekDays[(day + ahead) % 7], time: next.open };
  }
  return null;
}
