import { noiseOf } from '../seeds/noise.ts';
import type { Point } from '../world/shop.ts';

/**
 * One grid of streets covers the whole earth. Positions on it are Web Mercator pixels at this zoom,
 * so that the map tiles and the addresses agree.
 */
export const GRID_ZOOM = 19;
const WORLD_PX = 256 * 2 ** GRID_ZOOM;
export const BLOCK = { width: 384, height: 256 };
export const STREET_WIDTH_PX = 30;

export interface Position {
  x: number;
  y: number;
}

/** A row runs from west to east, a column from north to south. */
export interface Line {
  axis: 'row' | 'column';
  index: number;
}

export function toPosition([lat, lng]: Point): Position {
  const stretchedLat = Math.asinh(Math.tan((lat * Math.PI) / 180));
  return { x: (0.5 + lng / 360) * WORLD_PX, y: (0.5 - stretchedLat / (2 * Math.PI)) * WORLD_PX };
}

export function toPoint({ x, y }: Position): Point {
  const lat = Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD_PX)));
  return [(lat * 180) / Math.PI, (x / WORLD_PX - 0.5) * 360];
}

/** The line nearest to a position, how far `along` it the position lies, and how far `across`. */
export function nearestLine({ x, y }: Position): Line & { along: number; across: number } {
  const row = Math.round(y / BLOCK.height);
  const column = Math.round(x / BLOCK.width);
  const fromRow = y - row * BLOCK.height;
  const fromColumn = x - column * BLOCK.width;
  return Math.abs(fromRow) <= Math.abs(fromColumn)
    ? { axis: 'row', index: row, along: x, across: fromRow }
    : { axis: 'column', index: column, along: y, across: fromColumn };
}

export const positionOn = ({ axis, index }: Line, along: number, across: number): Position =>
  axis === 'row'
    ? { x: along, y: index * BLOCK.height + across }
    : { x: index * BLOCK.width + across, y: along };

const PARK_SHARE = 0.07;

/** A block is named by the column and the row at its top left corner. */
export const isPark = (column: number, row: number): boolean =>
  noiseOf(`park ${column} ${row}`) < PARK_SHARE;
