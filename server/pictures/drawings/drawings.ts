import { fruit } from './fruit.ts';
import { groceries } from './groceries.ts';
import { meat } from './meat.ts';
import { cubes, grains, rings } from './shapes.ts';
import { vegetables } from './vegetables.ts';

/** Our own drawings of foods that the emoji set lacks, by name. */
export const drawings = new Map(
  Object.entries({ ...fruit, ...vegetables, ...meat, ...groceries, cubes, grains, rings }),
);
