import { seedShop } from '../seeds/shop.ts';
import { seedTown } from '../seeds/town.ts';
import type { Assortment, Hub, Point, Shop } from './shop.ts';
import type { Town } from './town.ts';

/** Everything the outside world remembers, in memory, seeded the same way at each start. */
export interface World extends Shop, Town {
  startedAt: number;
}

export function createWorld(): World {
  const shop = seedShop();
  return { startedAt: Date.now(), ...shop, ...seedTown(shop) };
}

/** The hub that serves a point, or none when the point lies outside every area. */
export function findHub(world: World, point: Point, assortment: Assortment): Hub | undefined {
  return [...world.hubs.values()].find(
    (hub) =>
      hub.assortment === assortment &&
      isInside(point, hub.area.outer) &&
      !hub.area.inner.some((hole) => isInside(point, hole)),
  );
}

/** Counts how often a line to the east crosses the ring: an odd number means inside. */
function isInside([lat, lng]: Point, ring: Point[]): boolean {
  return ring.reduce((inside, [latA, lngA], index) => {
    const [latB, lngB] = ring.at(index - 1) as Point;
    const crosses =
      latA > lat !== latB > lat && lng < lngA + ((lat - latA) / (latB - latA)) * (lngB - lngA);
    return crosses ? !inside : inside;
  }, false);
}
