import type { Cell, Range } from './gridLayout';

/** A mounted cell. Its place in the list of slots is its React key. */
export interface Slot {
  type: number;
  /** The item that it shows; -1 for none. */
  index: number;
}

/**
 * Gives each item of the range a slot, reusing those of items that have left it. A slot that is not
 * needed keeps its item, so that it stays mounted. Returns `slots` itself when nothing changes.
 */
export function assignSlots(slots: Slot[], cells: Cell[], { start, end }: Range): Slot[] {
  const next = slots.map((slot) =>
    slot.index < 0 || cells[slot.index]?.layout.type === slot.type ? slot : { ...slot, index: -1 },
  );
  const shown = new Set(next.map(({ index }) => index));
  for (let index = start; index < end; index += 1) {
    if (shown.has(index)) continue;
    const { type } = (cells[index] as Cell).layout;
    const free = next.findIndex(
      (slot) => slot.type === type && (slot.index < start || slot.index >= end),
    );
    next[free < 0 ? next.length : free] = { type, index };
  }
  return next.every((slot, place) => slot === slots[place]) ? slots : next;
}
