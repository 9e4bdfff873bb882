import { DAY_MS, MINUTE_MS } from '../world/clock.ts';
import { catchUpOrders } from '../world/orderLifecycle.ts';
import type { World } from '../world/world.ts';
import { type Commands, integer } from './input.ts';

const MAX_STEP_MINUTES = (366 * DAY_MS) / MINUTE_MS;

export const clockCommands: Commands = {
  'advance-clock': (world, { minutes }) => {
    world.clockOffsetMs += integer(minutes, 1, MAX_STEP_MINUTES) * MINUTE_MS;
    // The response to this command already shows the orders at the new time.
    catchUpOrders(world);
  },
};

export const describeClock = ({ clockOffsetMs }: World) => ({ clockOffsetMs });
