/*
 * Draws one square of the town map as an SVG string. The tile's zoom and numbers become a window
 * on the street grid, measured in grid pixels, and the grid lines that touch this window decide
 * which blocks, roads and names are drawn. Blocks are painted first, then roads, then names, since
 * later SVG elements cover earlier ones. Nothing is stored between calls: details such as trees
 * and roofs come from noise keyed by block, so a block cut by a tile edge looks the same on both
 * sides.
 */
import { noiseOf, pickFor } from '../seeds/noise.ts';
import { BLOCK, GRID_ZOOM, type Line, STREET_WIDTH_PX, isPark, toPoint } from './grid.ts';
import { AVENUE_EVERY, streetOn, townAt } from './streets.ts';

const TILE_PX = 256;
const MIN_HOUSE_ZOOM = 17;
const MIN_STREET_ZOOM = 15;
const LOTS_PER_SIDE = 7;
/**
 * Measured from the middle of the street: 15 for half its width and 8 for the pavement, so 23.
 */
const KERB_PX = STREET_WIDTH_PX / 2 + 8;
const ROOFS: [string, ...string[]] = ['#ecdcc0', '#f0c9a8', '#d6d4d2', '#faf3e3'];

/** The multiples of `step` from the last one before `from` to the first one after `to`. */
function multiples(from: number, to: number, step: number): number[] {
  // From 2.3 to 4.1 with step 1 this gives 2, 3, 4 and 5. The extra line on each side is needed
  // because a block, a road's width or a name can reach into the tile from outside.
  const first = Math.floor(from / step);
  return Array.from({ length: Math.ceil(to / step) - first + 1 }, (_, n) => (first + n) * step);
}

function drawTrees(key: string, count: number, top: number, height: number): string {
  return Array.from({ length: count }, (_, n) => {
    const x = 2 * KERB_PX + noiseOf(`${key} x ${n}`) * (BLOCK.width - 4 * KERB_PX);
    const y = top + noiseOf(`${key} y ${n}`) * height;
    return `<circle cx="${x | 0}" cy="${y | 0}" r="${8 + (n % 4) * 2}" fill="#9fd08e"/>`;
  }).join('');
}

function drawHouses(key: string): string {
  // The kerbs take 46 of the 384 pixels, which leaves about 48.3 for each of the seven lots.
  const lotWidth = (BLOCK.width - 2 * KERB_PX) / LOTS_PER_SIDE;
  return Array.from({ length: 2 * LOTS_PER_SIDE }, (_, lot) => {
    const width = Math.round(lotWidth - 5 - noiseOf(`${key} width ${lot}`) * 9);
    const depth = Math.round(46 + noiseOf(`${key} depth ${lot}`) * 36);
    const x = Math.round(KERB_PX + (lot % LOTS_PER_SIDE) * lotWidth + (lotWidth - width) / 2);
    // The first seven lots line the street above the block and the rest the one below. The lower
    // houses are moved up by their own depth, so that they end at the kerb.
    const y = lot < LOTS_PER_SIDE ? KERB_PX : BLOCK.height - KERB_PX - depth;
    const roof = pickFor(`${key} roof ${lot}`, ROOFS);
    // Closing the outline returns the pen to the top left corner, from where the second move
    // starts a line down the middle of the roof, 8 short of both edges.
    return `<path d="M${x} ${y}h${width}v${depth}h${-width}zm${width / 2} 8v${depth - 16}" fill="${roof}" stroke="#b8ad9b"/>`;
  }).join('');
}

/** A block, with its top left corner at 0, 0. */
function drawBlock(column: number, row: number, zoom: number): string {
  const key = `${column} ${row}`;
  const isDetailed = zoom >= MIN_HOUSE_ZOOM;
  if (isPark(column, row)) {
    const trees = isDetailed ? drawTrees(key, 22, 2 * KERB_PX, BLOCK.height - 4 * KERB_PX) : '';
    return `<rect width="${BLOCK.width}" height="${BLOCK.height}" fill="#c9e9b4"/>${trees}`;
  }
  return isDetailed ? drawTrees(key, 5, BLOCK.height / 2 - 10, 20) + drawHouses(key) : '';
}

/** A map tile as SVG. Neighbouring tiles fit, since everything depends on the grid alone. */
export function drawMapTile(zoom: number, tileX: number, tileY: number): string {
  // At zoom 19 a tile spans 256 grid pixels; at zoom 17 the scale is 1/4 and it spans 1024.
  const scale = 2 ** (zoom - GRID_ZOOM);
  const span = TILE_PX / scale;
  const [left, top] = [tileX * span, tileY * span];
  // The town at the tile's top left corner names the streets of the whole tile.
  const town = townAt(toPoint({ x: left, y: top }));
  const columnsBy = (step: number) =>
    multiples(left / BLOCK.width, (left + span) / BLOCK.width, step);
  const rowsBy = (step: number) => multiples(top / BLOCK.height, (top + span) / BLOCK.height, step);
  const xOf = (column: number) => (column * BLOCK.width - left) * scale;
  const yOf = (row: number) => (row * BLOCK.height - top) * scale;
  const atCrossings = (step: number, draw: (column: number, row: number) => string) =>
    rowsBy(step).flatMap((row) => columnsBy(step).map((column) => draw(column, row)));

  const hasStreets = zoom >= MIN_STREET_ZOOM;
  const placeBlock = (column: number, row: number) =>
    `<g transform="translate(${xOf(column)} ${yOf(row)}) scale(${scale})">${drawBlock(column, row, zoom)}</g>`;
  const blocks = hasStreets ? atCrossings(1, placeBlock) : [];

  const drawRoads = (step: number, color: string, width: number) => {
    const rows = rowsBy(step).map((row) => `M0 ${yOf(row)}H${TILE_PX}`);
    const columns = columnsBy(step).map((column) => `M${xOf(column)} 0V${TILE_PX}`);
    return `<path d="${[...rows, ...columns].join('')}" stroke="${color}" stroke-width="${width}"/>`;
  };
  // At zoom 15 a road is 30 / 16 = 1.875 wide; from zoom 14 down the minimum of 1.5 applies.
  const roadWidth = Math.max(1.5, STREET_WIDTH_PX * scale);
  // The grey line is 2 wider than the white one painted over it, which leaves an edge of 1 on each
  // side. Avenues come last, so that they cover the streets they cross.
  const roads = [
    ...(hasStreets
      ? [drawRoads(1, '#c4c2bd', roadWidth + 2), drawRoads(1, '#fff', roadWidth)]
      : []),
    drawRoads(AVENUE_EVERY, '#ffe599', roadWidth),
  ];

  // Names keep their size, so fewer streets get one as the map zooms out.
  const nameStep = Math.max(1, 1 / scale);
  const drawName = (line: Line, x: number, y: number) =>
    `<text transform="translate(${x} ${y}) rotate(${line.axis === 'row' ? 0 : -90})" y="4">${streetOn(town, line).name}</text>`;
  // A name sits halfway between two crossings that get names. At zoom 17 that is each fourth line,
  // so names along a row are 4 * 384 / 4 = 384 tile pixels apart, the same as at zoom 19.
  const drawNames = (column: number, row: number) =>
    drawName({ axis: 'row', index: row }, xOf(column + nameStep / 2), yOf(row)) +
    drawName({ axis: 'column', index: column }, xOf(column), yOf(row + nameStep / 2));
  const names = hasStreets ? atCrossings(nameStep, drawNames) : [];

  return `<svg xmlns="http://www.w3.org/2000/svg" width="${TILE_PX}" height="${TILE_PX}" viewBox="0 0 ${TILE_PX} ${TILE_PX}">
<rect width="${TILE_PX}" height="${TILE_PX}" fill="#ebe6da"/>${blocks.join('')}${roads.join('')}
<g font-family="Roboto, Helvetica, Arial, sans-serif" font-size="12" text-anchor="middle" fill="#1c2233" stroke="#fff" stroke-width="2" paint-order="stroke">${names.join('')}</g></svg>`;
}
