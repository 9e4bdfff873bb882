import { GraphQLError } from 'graphql';
import type {
  CategoryScheduleFilter,
  Resolvers,
  ScheduleFilter,
} from '../../schema/types.generated.ts';
import { holdAuction } from '../../world/auction.ts';
import type { Screen } from '../../world/schedules.ts';
import type { Product } from '../../world/shop.ts';
import { type ServerContext, originOf } from '../context.ts';

const scheduleOf =
  (screen: Screen) =>
  (
    _parent: unknown,
    { filter }: { filter: ScheduleFilter & Partial<CategoryScheduleFilter> },
    { world }: ServerContext,
  ) => {
    const screens = world.schedules.get(filter.hub);
    if (!screens) throw new GraphQLError(`No hub has the id "${filter.hub}"`);
    const { categories } = filter;
    return categories
      ? screens[screen].filter(({ category }) => category && categories.includes(category))
      : screens[screen];
  };

const toProducts = ({ skus }: { skus: string[] }, _args: unknown, { world }: ServerContext) =>
  skus.map((sku) => world.products.get(sku)).filter((product): product is Product => !!product);

export const scheduleResolvers: Resolvers = {
  Query: {
    getCurrentHomeSchedule: scheduleOf('home'),
    getCurrentSuperSchedule: scheduleOf('superHome'),
    getCurrentNewUserHomeSchedule: scheduleOf('newUserHome'),
    getCurrentCartSchedule: scheduleOf('cart'),
    getCurrentSearchSchedule: scheduleOf('search'),
    getCurrentActiveOrderSchedule: scheduleOf('activeOrder'),
    getCurrentCategorySchedule: scheduleOf('category'),
  },
  Campaign: { vondRecRank: ({ rank }) => rank },
  CampaignFieldMedia: {
    media: ({ scene }, _args, context) => ({
      baseUrl: `${originOf(context)}/pictures/scenes/${scene}`,
      type: 'IMAGE',
    }),
  },
  CampaignFieldProducts: { products: toProducts },
  CampaignFieldTopSortProducts: {
    topSortInfo: ({ skus }, _args, { world }) => holdAuction(world, skus),
  },
  CampaignFieldDynamicProducts: { productSearch: (field) => field },
  CampaignProductSearch: { products: toProducts },
  CampaignFieldRecProducts: {
    variant: () => 'A',
    algorithmModel: () => ({ id: '21', name: 'Picked for you' }),
    productsV2: toProducts,
  },
};
