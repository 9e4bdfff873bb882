import { memoize } from 'es-toolkit/function';
import { HOUR_MS, MINUTE_MS, nowOf } from './clock.ts';
import type { Order } from './orders.ts';
import { type Hub, hubOf } from './shop.ts';
import type { World } from './world.ts';

export interface Slot {
  id: string;
  begin: number;
  end: number;
  limit: number;
  remaining: number;
}

const DAYS_AHEAD = 3;
const OPENING_HOUR = 8;
const CLOSING_HOUR = 22;
const LIMIT = 10;
const SLOT_HOLD_MS = 30 * MINUTE_MS;

/** Simulated bookings of other customers by hour of the day, so that 19:00 is always full. */
const takenByOthers: Record<number, number> = { 12: 6, 18: 8, 19: 10, 20: 7 };

/** Kept, because a formatter is slow to make and large. */
const hourFormat = memoize(
  (timeZone: string) =>
    new Intl.DateTimeFormat('en', { hour: 'numeric', hourCycle: 'h23', timeZone }),
);

const occupiesSlot = ({ payment, stage, slotHeldUntil = 0 }: Order, now: number) =>
  payment ? stage !== 'cancelled' : now < slotHeldUntil;

/** A hub's one-hour delivery slots with their remaining capacity, not counting `except`. */
export function slotsOf(world: World, hub: Hub, except?: Order): Slot[] {
  const now = nowOf(world);
  const firstHour = Math.ceil(now / HOUR_MS) * HOUR_MS;
  const chosen = [...world.orders.values()]
    .filter((order) => order !== except && occupiesSlot(order, now))
    .map((order) => order.slot?.id);
  return Array.from({ length: DAYS_AHEAD * 24 }, (_, index) => firstHour + index * HOUR_MS)
    .map((begin) => ({ begin, hour: Number(hourFormat(hub.timeZone).format(begin)) }))
    .filter(({ hour }) => hour >= OPENING_HOUR && hour < CLOSING_HOUR)
    .map(({ begin, hour }): Slot => {
      const id = `${hub.id}-${begin / HOUR_MS}`;
      const taken = (takenByOthers[hour] ?? 0) + chosen.filter((slotId) => slotId === id).length;
      return {
        id,
        begin,
        end: begin + HOUR_MS,
        limit: LIMIT,
        remaining: world.fullSlots.has(id) ? 0 : Math.max(0, LIMIT - taken),
      };
    });
}

/** The last moment at which a slot can be ordered. */
export const cutOffOf = ({ begin }: Pick<Slot, 'begin'>) => begin - 30 * MINUTE_MS;

export const isAvailable = (world: World, slot: Slot) =>
  slot.remaining > 0 && nowOf(world) < cutOffOf(slot);

/** The slot with this id, if it is before its cut-off and has room for `order`. */
export function findSlotFor(world: World, order: Order, slotId?: string | null): Slot | undefined {
  const slots = slotsOf(world, hubOf(world, order.hubId), order);
  return slots.find((slot) => slot.id === slotId && isAvailable(world, slot));
}

/** Reserves a place for an unpaid order for a limited time; false when the slot has none. */
export function holdSlot(world: World, order: Order, slotId?: string | null): boolean {
  const slot = findSlotFor(world, order, slotId);
  if (slot) Object.assign(order, { slot, slotHeldUntil: nowOf(world) + SLOT_HOLD_MS });
  return Boolean(slot);
}
