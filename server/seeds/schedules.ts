import type { Scene } from '../pictures/scenes.ts';
import type { ScheduleGroup, Screen } from '../world/schedules.ts';
import type { Bundle } from '../world/shop.ts';
import type { Row } from './schedules/campaignTypes.ts';
import { categoryRows } from './schedules/categoryRows.ts';
import { home } from './schedules/home.ts';
import {
  activeOrder,
  cart,
  emptyNewUserHome,
  newUserHome,
  search,
} from './schedules/otherScreens.ts';
import { planScreen } from './schedules/planScreen.ts';
import { superHome } from './schedules/superHome.ts';
import type { Shelf } from './shelf.ts';

/** The screens of each hub, by its id, and the pictures that they need. */
export function seedSchedules(shelves: Shelf[], allBundles: Bundle[]) {
  const scenes = new Map<string, Scene>();
  const schedules = new Map(
    shelves.map((shelf): [string, Record<Screen, ScheduleGroup[]>] => {
      const bundles = allBundles.filter(({ hubId }) => hubId === shelf.hub.id);
      const plan = (screen: Screen, rows: Row[]) =>
        planScreen(screen, rows, { shelf, bundles, scenes });
      const isCore = shelf.hub.assortment === 'core';
      return [
        shelf.hub.id,
        {
          home: isCore ? plan('home', home) : [],
          superHome: isCore ? [] : plan('superHome', superHome),
          // In Mexico the app falls back to the regular home screen.
          newUserHome: plan(
            'newUserHome',
            isCore && shelf.hub.country === 'BR' ? newUserHome : emptyNewUserHome,
          ),
          cart: plan('cart', cart),
          category: plan('category', categoryRows),
          // Without rows, the search tab shows its own invitation.
          search: isCore ? plan('search', search) : [],
          activeOrder: plan('activeOrder', activeOrder),
        },
      ];
    }),
  );
  return { scenes, schedules };
}
