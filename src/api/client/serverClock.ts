import { clamp } from 'es-toolkit/math/clamp';

/** By how much the server's clock is ahead of the phone's. */
let aheadMs = 0;

/**
 * Takes the time of a response's "Date" header, which the server wrote between the request and the
 * response. Only what lies outside of that shows that the phone's clock is wrong.
 */
export function readServerClock(date: string | null, sentAt: number, receivedAt: number): void {
  const time = Date.parse(date ?? '');
  if (!Number.isNaN(time)) aheadMs = time - clamp(time, sentAt, receivedAt);
}

/** For what the server has set a time limit to: many phones' clocks are minutes off. */
export const serverNow = (): number => Date.now() + aheadMs;
