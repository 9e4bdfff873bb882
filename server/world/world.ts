import { seedActivity } from '../seeds/activity.ts';
import { seedShop } from '../seeds/shop.ts';
import type { Activity } from './activity.ts';
import type { Assortment, Hub, Point, Shop } from './shop.ts';

/** All server state. It is kept in memory and seeded the same way at each start. */
export interface World extends Shop, Activity {
  startedAt: number;
  /** How far the controls have advanced the clock; see `nowOf`. */
  clockOffsetMs: number;
}

export function createWorld(): World {
  const shop = seedShop();
  const clock = { startedAt: Date.now(), clockOffsetMs: 0 };
  return { ...clock, ...shop, ...seedActivity({ ...clock, ...shop }) };
}

/** The hub that serves a point, or none when the point lies outside every area. */
export function findHub(world: World, point: Point, assortment: Assortment): Hub | undefined {
  return [...world.hubs.values()].find(
    (hub) =>
      hub.assortment === assortment &&
      hub.isServing &&
      hub.areas.some(
        ({ outer, inner }) =>
          isInside(point, outer) && !inner.some((hole) => isInside(point, hole)),
      ),
  );
}

/** Point-in-polygon by ray casting: an odd number of crossings means inside. */
function isInside([lat, lng]: Point, ring: Point[]): boolean {
  return ring.reduce((inside, [latA, lngA], index) => {
    const [latB, lngB] = ring.at(index - 1) as Point;
    const crosses =
      latA > lat !== latB > lat && lng < lngA + ((lat - latA) / (latB - latA)) * (lngB - lngA);
    return crosses ? !inside : inside;
  }, false);
}
