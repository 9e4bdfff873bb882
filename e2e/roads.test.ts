import { expect } from 'vitest';
import { test as journey } from './journey.ts';
import { type Road, newcomerRoad, regularRoad } from './roads.ts';
import { control } from './shop.ts';
import { skipPictures } from './steps.ts';

const timeout = 240_000;

const test = journey.extend<{ walk: (road: Road) => Promise<void> }>({
  walk: async ({ phone, server }, provide) => {
    await control(server, 'reset');
    await control(server, 'set-doors', { doors: 'open' });
    await skipPictures(phone);
    // The app's logger prints every level with `console.log`.
    const logged: string[] = [];
    phone.on('console', (line) => logged.push(line.text()));
    await provide(async (road) => {
      for (const step of Object.values(road)) await step(phone, server);
      expect(logged.filter((line) => /\| (ERROR|WARN) \|/.test(line))).toEqual([]);
    });
  },
});

test.extend({ allowsNotifications: false })(
  'a newcomer goes from an empty browser to a rated delivery, and orders it again',
  { timeout },
  ({ walk }) => walk(newcomerRoad),
);

test(
  'a regular on an iPhone orders from plus, for a slot, with a new card',
  { timeout },
  ({ walk }) => walk(regularRoad),
);
