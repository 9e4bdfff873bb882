export interface ItemLayout {
  /** The number of columns that the item covers. */
  span: number;
  /** The height; the same for all items of a row. */
  size: number;
  /** Only items of one type share cells. */
  type: number;
}

export interface Cell {
  top: number;
  column: number;
  layout: ItemLayout;
}

interface Grid {
  /** Parallel to the list's data. */
  cells: Cell[];
  height: number;
}

/** Item indices from `start` up to, but without, `end`. */
export interface Range {
  start: number;
  end: number;
}

export function layOutGrid(items: readonly { layout: ItemLayout }[], numColumns: number): Grid {
  let top = 0;
  let height = 0;
  let nextColumn = 0;
  const cells = items.map(({ layout }) => {
    if (nextColumn + layout.span > numColumns) {
      top = height;
      nextColumn = 0;
    }
    const cell = { top, column: nextColumn, layout };
    nextColumn += layout.span;
    height = top + layout.size;
    return cell;
  });
  return { cells, height };
}

/** The cells that lie at least partly between two offsets. */
export const findRange = (cells: Cell[], from: number, to: number): Range => ({
  start: bisect(cells, ({ top, layout }) => top + layout.size > from),
  end: bisect(cells, ({ top }) => top >= to),
});

export const contains = (outer: Range, inner: Range): boolean =>
  outer.start <= inner.start && inner.end <= outer.end;

/** The index of the first cell that passes a test which all later cells pass too. */
function bisect(cells: Cell[], test: (cell: Cell) => boolean): number {
  let low = 0;
  let high = cells.length;
  while (low < high) {
    const middle = (low + high) >> 1;
    if (test(cells[middle] as Cell)) high = middle;
    else low = middle + 1;
  }
  return low;
}
