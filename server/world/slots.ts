import type { Hub } from './shop.ts';
import type { World } from './world.ts';

export interface Slot {
  id: string;
  begin: number;
  end: number;
  limit: number;
  remaining: number;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAYS_AHEAD = 3;
const OPENING_HOUR = 8;
const CLOSING_HOUR = 22;
const LIMIT = 10;

/** Places that the rest of the town has taken, by hour of the day: everybody eats at seven. */
const takenByOthers: Record<number, number> = { 12: 6, 18: 8, 19: 10, 20: 7 };

function hourAt(time: number, timeZone: string): number {
  const format = new Intl.DateTimeFormat('en', { hour: 'numeric', hourCycle: 'h23', timeZone });
  return Number(format.format(time));
}

/** The hours at which a hub delivers later, with the places that are left. */
export function slotsOf(world: World, hub: Hub, now = Date.now()): Slot[] {
  const firstHour = Math.ceil(now / HOUR) * HOUR;
  const chosen = [...world.orders.values()]
    .filter((order) => order.stage !== 'cancelled' && order.stage !== 'paymentFailed')
    .map((order) => order.slot?.id);
  return Array.from({ length: DAYS_AHEAD * 24 }, (_, index) => firstHour + index * HOUR)
    .map((begin) => ({ begin, hour: hourAt(begin, hub.timeZone) }))
    .filter(({ hour }) => hour >= OPENING_HOUR && hour < CLOSING_HOUR)
    .map(({ begin, hour }): Slot => {
      const id = `${hub.id}-${begin / HOUR}`;
      const taken = (takenByOthers[hour] ?? 0) + chosen.filter((slotId) => slotId === id).length;
      return {
        id,
        begin,
        end: begin + HOUR,
        limit: LIMIT,
        remaining: Math.max(0, LIMIT - taken),
      };
    });
}

/** The last moment at which a slot can be ordered. */
export const cutOffOf = ({ begin }: Pick<Slot, 'begin'>) => begin - 30 * MINUTE;

export const isAvailable = (slot: Slot) => slot.remaining > 0 && Date.now() < cutOffOf(slot);
