import { expect, test } from 'vitest';
import { AssortmentType } from '../schemaEnums.generated';
import { type ServingHubs, chooseAssortment } from './chooseAssortment';

const { Core, Plus } = AssortmentType;
const hub = {};

test.each<[string, ServingHubs, whenCore?: AssortmentType, whenPlus?: AssortmentType]>([
  ['both serve', { CORE: hub, PLUS: hub }, Core, Plus],
  ['core alone serves', { CORE: hub, PLUS: null }, Core, Core],
  ['plus alone serves', { CORE: null, PLUS: hub }, Plus, Plus],
  ['neither serves', { CORE: null, PLUS: null }, undefined, undefined],
  ['core serves, but plus could not be asked for', { CORE: hub }, Core, Plus],
  ['plus does not serve, and core could not be asked for', { PLUS: null }, Core, Plus],
  ['nothing is known of', {}, Core, Plus],
])('at an address that %s', (_case, hubs, whenCore, whenPlus) => {
  expect(chooseAssortment(Core, hubs)).toBe(whenCore);
  expect(chooseAssortment(Plus, hubs)).toBe(whenPlus);
});
