import { expect, test } from 'vitest';
import { AssortmentType } from '../schemaEnums.generated';
import { type ServingHubs, believeHub, chooseAssortment } from './chooseAssortment';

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

test.each<[string, (string | null)[], whenNew: string | null, whenKnown?: string | null]>([
  ['the hub', ['hub'], 'hub', 'hub'],
  ['another hub', ['other'], 'other', 'other'],
  ['one empty answer', [null], null, undefined],
  ['two empty answers', [null, null], null, null],
  ['the hub again, after an empty answer', [null, 'hub'], 'hub', 'hub'],
  ['an area that comes and goes', [null, 'hub', null], null, undefined],
])('%s is believed, or asked for again', (_case, answers, whenNew, whenKnown) => {
  expect(believeHub(answers, false)).toBe(whenNew);
  expect(believeHub(answers, true)).toBe(whenKnown);
});
