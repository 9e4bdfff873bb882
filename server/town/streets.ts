import { pickFor } from '../seeds/noise.ts';
import { type Town, towns } from '../seeds/towns.ts';
import type { Point } from '../world/shop.ts';
import { BLOCK, type Line, nearestLine, positionOn, toPoint, toPosition } from './grid.ts';

export interface Street extends Line {
  town: Town;
  name: string;
  /** Where along the line the house numbers start; they grow in both directions. */
  origin: number;
  /** The seeded address that the street is named after. */
  seed?: Town['addresses'][number];
}

export const AVENUE_EVERY = 8;
/** House numbers count metres, roughly. */
const PX_PER_NUMBER = 3.6;
const NUMBER_AT_CENTRE = 600;
const DISTRICT_PX = 4000;
/** Rows and columns on each side of the centre whose names are unique in the town. */
const REACH = 150;
/** Shares no factor with the number of names, so that neighbouring streets sound different. */
const NAME_STRIDE = 77;

/** From the town's centre, in degrees. */
export const distanceTo = ([lat, lng]: Point, { centre }: Town) =>
  Math.hypot(lat - centre[0], lng - centre[1]);

export const townAt = (point: Point): Town =>
  towns.reduce((best, town) => (distanceTo(point, town) < distanceTo(point, best) ? town : best));

function nameOf({ kinds, firstNames, surnames }: Town, { axis, index }: Line): string {
  const serial = (2 * index + (axis === 'row' ? 0 : 1)) * NAME_STRIDE;
  const kind = index % AVENUE_EVERY ? kinds.street : kinds.avenue;
  return `${kind} ${firstNames[serial % firstNames.length]} ${surnames[serial % surnames.length]}`;
}

export function streetOn(town: Town, { axis, index }: Line): Street {
  for (const seed of town.addresses) {
    const line = nearestLine(toPosition([seed.lat, seed.lng]));
    if (line.axis !== axis || line.index !== index) continue;
    const origin = line.along - Number(seed.street) * PX_PER_NUMBER;
    return { town, axis, index, name: seed.route, origin, seed };
  }
  const { x, y } = toPosition(town.centre);
  const origin = (axis === 'row' ? x : y) - NUMBER_AT_CENTRE * PX_PER_NUMBER;
  return { town, axis, index, name: nameOf(town, { axis, index }), origin };
}

/** The streets that a search can find, from the centre outwards. */
export function streetsOf(town: Town): Street[] {
  const { x, y } = toPosition(town.centre);
  const offsets = Array.from({ length: 2 * REACH }, (_, n) => (n % 2 ? -(n + 1) / 2 : n / 2));
  return offsets.flatMap((offset) => [
    streetOn(town, { axis: 'row', index: Math.round(y / BLOCK.height) + offset }),
    streetOn(town, { axis: 'column', index: Math.round(x / BLOCK.width) + offset }),
  ]);
}

export const numberAt = ({ origin }: Street, along: number): number =>
  Math.max(1, Math.round(Math.abs(along - origin) / PX_PER_NUMBER));

export function pointOf(street: Street, number: number): Point {
  const { seed, origin } = street;
  if (seed && Number(seed.street) === number) return [seed.lat, seed.lng];
  return toPoint(positionOn(street, origin + number * PX_PER_NUMBER, 0));
}

/** The neighbourhood and postal code at a point. */
export function districtAt(town: Town, point: Point): Town['districts'][number] {
  const { x, y } = toPosition(point);
  const nearSeed = town.addresses.find(({ lat, lng }) => {
    const seed = toPosition([lat, lng]);
    return Math.hypot(seed.x - x, seed.y - y) < 2 * BLOCK.width;
  });
  const cell = `${Math.floor(x / DISTRICT_PX)} ${Math.floor(y / DISTRICT_PX)}`;
  return nearSeed ?? pickFor(cell, town.districts);
}
