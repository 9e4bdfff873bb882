/*
 * Checks that the separate ways to reach an address agree with each other: search, lookup by
 * position, place ids and the names drawn on the map. Seeded addresses and example searches supply
 * the input, and the hub found for a point tells whether it is served.
 */
import { expect, test } from 'vitest';
import { exampleSearches, towns } from '../seeds/towns.ts';
import type { Point } from '../world/shop.ts';
import { createWorld, findHub } from '../world/world.ts';
import { GRID_ZOOM, toPosition } from './grid.ts';
import { placeAt } from './places.ts';
import { findPlace, placeIdOf, searchPlaces } from './search.ts';
import { drawMapTile } from './tiles.ts';

const world = createWorld();
/**
 * Undefined both for a place without a point, such as the post box, and for a point that no hub
 * serves.
 */
const hubAt = (point?: Point) => point && findHub(world, point, 'core')?.country;

test('every seeded address is where the map says it is', () => {
  const seeds = towns.flatMap(({ addresses }) => addresses);
  const found = seeds.map(({ lat, lng }) => placeAt([lat, lng]).title);
  expect(found).toEqual(seeds.map(({ route, street }) => `${route}, ${street}`));
});

test('each suggested search leads where it promises', () => {
  const firstResults = exampleSearches.map(({ text }) => searchPlaces(text)[0]);
  expect(firstResults.map((place) => [place?.title, hubAt(place?.point)])).toEqual([
    ['Rua Augusta, 1500', 'BR'],
    ['Avenida Paulista, 120', 'BR'],
    ['Parque do Ipê', 'BR'],
    ['Calle Orizaba, 87', 'MX'],
    ['Rua Dom Pedro II, 230', 'BR'],
    ['Rua das Figueiras, 800', undefined],
    ['Avenida Princesa Isabel, 12', undefined],
    ['Caixa Postal 100', undefined],
  ]);
  // This result is a park, so its title is its name and the plus code is kept beside it.
  expect(firstResults[2]?.plusCode).toMatch(/^588MC\w{3}\+\w\w$/);
});

test.each(['Main Street 12', 'rua das flores 200', 'av brasil 77', '221b baker st', 'Rua 5'])(
  '"%s" finds an address that is served, and that the map names the same',
  (text) => {
    // "Rua 5" has no letters left once the street kind is removed, so it gets central streets of
    // the first town; "221b" counts as number 221.
    const [place] = searchPlaces(text);
    expect(hubAt(place?.point)).toBe('BR');
    expect(place && findPlace(placeIdOf(place))).toEqual(place);
    expect(placeAt(place?.point ?? [0, 0]).title).toBe(place?.title);
  },
);

test('the tile under a point carries the name of its street', () => {
  const point: Point = [-23.5456, -46.6411];
  const { x, y } = toPosition(point);
  // At this zoom one tile pixel is one grid pixel, so dividing by the tile size gives the tile's
  // number.
  const tile = drawMapTile(GRID_ZOOM, Math.floor(x / 256), Math.floor(y / 256));
  expect(tile).toContain(`>${placeAt(point).route}<`);
});
