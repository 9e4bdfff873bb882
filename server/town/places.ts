import { type Town, towns } from '../seeds/towns.ts';
import type { Point } from '../world/shop.ts';
import { BLOCK, STREET_WIDTH_PX, isPark, nearestLine, toPoint, toPosition } from './grid.ts';
import { type Street, districtAt, numberAt, pointOf, streetOn, townAt } from './streets.ts';

export interface Place {
  town: Town;
  /** The first line of its address. */
  title: string;
  point?: Point;
  route?: string;
  houseNumber?: number;
  neighborhood?: string;
  zip?: string;
  plusCode?: string;
}

/** A street without a number is placed at this one. */
const MIDDLE_NUMBER = 500;
const PLUS_CODE_DIGITS = '23456789CFGHJMPQRVWX';

function plusCodeOf([lat, lng]: Point): string {
  const digit = (degrees: number, step: number) =>
    PLUS_CODE_DIGITS[Math.floor(degrees / step) % 20];
  const pairs = [20, 1, 1 / 20, 1 / 400, 1 / 8000].map(
    (step) => `${digit(lat + 90, step)}${digit(lng + 180, step)}`,
  );
  return `${pairs.slice(0, 4).join('')}+${pairs[4]}`;
}

function located(town: Town, point: Point) {
  const { neighborhood, zip } = districtAt(town, point);
  return { town, point, neighborhood, zip };
}

export const placeOn = (
  street: Street,
  houseNumber?: number,
  point = pointOf(street, houseNumber ?? MIDDLE_NUMBER),
): Place => ({
  ...located(street.town, point),
  title: houseNumber ? `${street.name}, ${houseNumber}` : street.name,
  route: street.name,
  houseNumber,
});

/** The nearest street and house number; inside a park there is only a plus code. */
export function placeAt(point: Point): Place {
  const town = townAt(point);
  const position = toPosition(point);
  const line = nearestLine(position);
  const isInPark =
    Math.abs(line.across) > STREET_WIDTH_PX &&
    isPark(Math.floor(position.x / BLOCK.width), Math.floor(position.y / BLOCK.height));
  if (isInPark) {
    const plusCode = plusCodeOf(point);
    return { ...located(town, point), title: plusCode, plusCode };
  }
  const street = streetOn(town, line);
  return placeOn(street, numberAt(street, line.along), point);
}

/** The middle of the first park east of the town's centre. */
function parkOf({ centre }: Town, title: string): Place {
  const { x, y } = toPosition(centre);
  const row = Math.floor(y / BLOCK.height);
  let column = Math.floor(x / BLOCK.width);
  while (!isPark(column, row)) column += 1;
  const middle = { x: (column + 0.5) * BLOCK.width, y: (row + 0.5) * BLOCK.height };
  return { ...placeAt(toPoint(middle)), title };
}

/** The places that are on no street. */
export const landmarks: Place[] = [
  parkOf(towns[0], 'Parque do Ipê'),
  parkOf(townAt([19.4, -99.2]), 'Parque de las Jacarandas'),
  { town: towns[0], title: 'Caixa Postal 100' },
];

/** The address after its first line. */
export const areaOf = ({ neighborhood, zip, town: { place } }: Place): string =>
  [neighborhood, place.city, zip, place.country].filter(Boolean).join(', ');
