import type { Pack } from './packParts.ts';
import { beer, bottle, can, jar, jug, pump, spray, tin, tub, tube, wine } from './vessels.ts';
import { bag, bar, cardboardBox, carton, platter, pouch, rolls, tray, wedge } from './wrappers.ts';

/** Keyed by the `pack` field of the catalogue's tables. */
export const packs: Record<string, Pack> = {
  bag,
  bar,
  beer,
  bottle,
  box: cardboardBox,
  can,
  carton,
  jar,
  jug,
  platter,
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
