import { afterEach, expect, test, vi } from 'vitest';
import { readServerClock, serverNow } from './serverClock';

afterEach(() => void vi.useRealTimers());

test.each([
  ['right', '12:00:02', '12:01:00'],
  ['7 minutes fast', '11:53:02', '11:54:02'],
  ['an hour slow', '13:00:02', '13:00:58'],
])('a phone whose clock is %s knows the time of the server', (_, server, expected) => {
  vi.useFakeTimers({ now: Date.parse('2026-01-05T12:01:00Z'), toFake: ['Date'] });
  const at = (time: string) => Date.parse(`2026-01-05T${time}Z`);
  readServerClock(new Date(at(server)).toUTCString(), at('12:00:00'), at('12:00:04'));
  expect(new Date(serverNow()).toISOString()).toContain(expected);
  // Such as that of a page of the Wi-Fi.
  readServerClock(null, at('12:00:00'), at('12:00:04'));
  expect(new Date(serverNow()).toISOString()).toContain(expected);
});
