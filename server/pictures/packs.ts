import type { Pack } from './packParts.ts';
import { beer, bottle, can, jar, jug, pump, spray, tin, tub, tube, wine } from './vessels.ts';
import { bag, bar, carry, carton, pouch, rolls, tray, wedge } from './wrappers.ts';

/** By the names that the catalogue's tables use. */
export const packs: Record<string, Pack> = {
  bag,
  bar,
  beer,
  bottle,
  box: carry,
  can,
  carton,
  jar,
  jug,
  pouch,
  pump,
  rolls,
  spray,
  tin,
  tray,
  tub,
  tube,
  wedge,
  wine,
};
