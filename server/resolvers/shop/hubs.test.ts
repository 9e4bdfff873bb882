// @vitest-environment node
import { expect, test } from 'vitest';
import { createAsk } from '../../testing/ask.ts';
import { isHubOpen, nextOpening } from '../../world/openingHours.ts';
import type { Hub } from '../../world/shop.ts';
import { createWorld } from '../../world/world.ts';

const world = createWorld();

const query = /* GraphQL */ `
  query ($lat: String!, $lng: String!) {
    hubByCoordinates(lat: $lat, lng: $lng) {
      id
      tovuPlusHubId
    }
  }
`;

// The last column is the expected core hub, or undefined where nobody delivers. The final two rows
// send text that is no coordinate, which must give no hub and no error.
test.each([
  ['Rua Augusta, São Paulo', '-23.5563', '-46.6582', 'hub-br-sao-paulo'],
  ['Roma Norte, Mexico City', '19.4189', '-99.1613', 'hub-mx-ciudad-de-mexico'],
  ['the runway in the middle of São Paulo', '-23.627', '-46.6565', undefined],
  ['an island that no rider reaches', '-23.8137', '-45.3704', undefined],
  ['no place yet', '', '', undefined],
  ['a phone without a position', 'undefined', 'NaN', undefined],
])('%s is served by the right hub of each assortment', async (_place, lat, lng, coreId) => {
  const core = await createAsk(world)(query, { lat, lng });
  const plus = await createAsk(world, undefined, 'plus')(query, { lat, lng });
  // Fails if either query reports an error. Without this, a broken query could pass for a place
  // without a hub.
  expect(core.errors ?? plus.errors).toBeUndefined();
  expect(core.data.hubByCoordinates?.id).toBe(coreId);
  // The plus hub must be the one that the core hub names as its partner. Where no hub serves the
  // place, both sides are undefined.
  expect(plus.data.hubByCoordinates?.id).toBe(core.data.hubByCoordinates?.tovuPlusHubId);
});

// The expected pair lists the core hub first and the plus hub second, as the areas of the two
// assortments differ at the edges.
test.each([
  ['Guarulhos', '-23.4668', '-46.5318', ['hub-br-sao-paulo', undefined]],
  ['Santo André', '-23.6552', '-46.5386', [undefined, 'hub-br-sao-paulo-plus']],
])('%s is served by one assortment alone', async (_place, lat, lng, expected) => {
  const hubs = (['core', 'plus'] as const).map(async (assortment) => {
    const { data } = await createAsk(world, undefined, assortment)(query, { lat, lng });
    return data.hubByCoordinates?.id;
  });
  // Promise.all keeps the order of its input, so the results line up with the pair whichever query
  // ends first.
  expect(await Promise.all(hubs)).toEqual(expected);
});

test('both hubs of a place give the app the same settings, so that it does not keep switching between them', () => {
  for (const hub of world.hubs.values()) {
    const paired = world.hubs.get(hub.pairedHubId);
    // Pairing must hold in both directions: following it twice leads back to the same hub.
    expect(paired?.pairedHubId).toBe(hub.id);
    expect(paired?.hubConfiguration).toEqual(hub.hubConfiguration);
  }
});

/**
 * A week with a midday break on Monday, one opening on Tuesday and nothing else, so that the next
 * opening can fall on the same day, the next day or the following week.
 */
const hub = {
  ...(world.hubs.get('hub-mx-ciudad-de-mexico') as Hub),
  weekHours: {
    Su: [],
    M: [
      { open: '07:00', close: '13:00' },
      { open: '15:00', close: '23:00' },
    ],
    T: [{ open: '07:00', close: '23:00' }],
    W: [],
    Th: [],
    F: [],
    Sa: [],
  },
} satisfies Hub;

// Mexico City is six hours behind.
test.each([
  ['Monday 06:59', '2026-03-02T12:59:00Z', false, { day: 'MON', time: '07:00' }],
  ['Monday 07:00', '2026-03-02T13:00:00Z', true, { day: 'MON', time: '15:00' }],
  ['Monday 14:00', '2026-03-02T20:00:00Z', false, { day: 'MON', time: '15:00' }],
  [
    'Monday 23:30, already Tuesday in Greenwich',
    '2026-03-03T05:30:00Z',
    false,
    { day: 'TUE', time: '07:00' },
  ],
  ['Wednesday', '2026-03-04T18:00:00Z', false, { day: 'MON', time: '07:00' }],
])('on %s opening hours follow the hub’s time zone', (_name, now, isOpen, next) => {
  // The opening minute already counts as open: 13:00 in Greenwich is 07:00 in Mexico City.
  expect(isHubOpen(hub, Date.parse(now))).toBe(isOpen);
  // The next opening is always a later one. At 07:00 on Monday it is 15:00, not the opening just
  // reached, and from Wednesday the search runs past the end of the week to Monday.
  expect(nextOpening(hub, Date.parse(now))).toEqual(next);
});

test('a hub set to closed stays closed during its opening hours', () => {
  // Monday 07:00 local time, when the same hub is open in the table above, so only the doors
  // setting can close it.
  const openNow = Date.parse('2026-03-02T13:00:00Z');
  expect(isHubOpen({ ...hub, doors: 'closed' }, openNow)).toBe(false);
});
