import { minBy } from 'es-toolkit/array/minBy';
import type { Cell } from './gridLayout';

interface PlacedItems<Item> {
  data: readonly Item[];
  cells: Cell[];
}

/** Gives an item the same text before and after a refresh; '' if it cannot be told from others. */
export type Identify<Item> = (item: Item) => string;

/** A list's offset comes rounded to whole pixels. */
const ROUNDING = 1;

/**
 * How far to scroll after a refresh, so that the items in view stay in their places. If they have
 * moved apart, the one that has moved least decides: a product that sells out may go to the end of
 * a long section. If none is left, the next one below comes to the top.
 */
export function findShift<Item>(
  before: PlacedItems<Item>,
  after: PlacedItems<Item>,
  identify: Identify<Item>,
  { top, bottom }: { top: number; bottom: number },
): number {
  const newTops = new Map(
    after.data.map((item, index) => [identify(item), (after.cells[index] as Cell).top]),
  );
  newTops.delete('');

  const left = before.data.flatMap((item, index) => {
    const { top: oldTop } = before.cells[index] as Cell;
    // A row that the upper edge cuts off is already on its way out.
    if (oldTop < top - ROUNDING) return [];
    const newTop = newTops.get(identify(item));
    return newTop === undefined ? [] : { oldTop, newTop };
  });
  const moves = left
    .filter(({ oldTop }) => oldTop < bottom)
    .map((item) => item.newTop - item.oldTop);
  return minBy(moves, Math.abs) ?? (left[0] ? left[0].newTop - top : 0);
}
