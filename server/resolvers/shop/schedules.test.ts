// @vitest-environment node
import { expect, test } from 'vitest';
import { WidgetTypes } from '../../../src/catalog/editorials/widgetTypes';
import { createAsk } from '../../testing/ask.ts';
import { createWorld } from '../../world/world.ts';

const world = createWorld();
const core = 'hub-br-sao-paulo';

/** The app builds these widgets locally. */
const ownWidgets: string[] = [WidgetTypes.VOND_ERROR_BANNER, WidgetTypes.EDITORIAL];

test('the home shows every kind of widget', () => {
  const planned = world.schedules.get(core)?.home.map(({ container }) => container.id) ?? [];
  const widgets = Object.values(WidgetTypes).filter((type) => !ownWidgets.includes(type));
  expect(planned.toSorted()).toEqual(widgets.toSorted());
});

const category = /* GraphQL */ `
  query ($hub: ID!) {
    getCurrentCategorySchedule(
      filter: { hub: $hub, timeZone: "America/Sao_Paulo", categories: ["fruit", "home"] }
    ) {
      category
    }
  }
`;

test('the category screen gets the rows of the categories that it names', async () => {
  const ask = createAsk(world);
  const { data } = await ask(category, { hub: core });
  expect(data.getCurrentCategorySchedule).toEqual([{ category: 'fruit' }]);
  expect((await ask(category, { hub: 'moon' })).errors?.[0]?.message).toBe(
    'No hub has the id "moon"',
  );
});
