/*
 * Orders products for the app in three ways: by auction, by a ranking per user, and by prediction
 * algorithms. The algorithms take their hub, count and skus from a loose list of filters, which
 * readFilters checks and turns into typed values first.
 */
import { GraphQLError } from 'graphql';
import type { AlgoFilterValue, Resolvers } from '../../schema/types.generated.ts';
import { noiseOf } from '../../seeds/noise.ts';
import { holdAuction } from '../../world/auction.ts';
import { type Algorithm, predict } from '../../world/predictions.ts';
import { productOf, inventoryOf } from '../../world/shop.ts';

/**
 * The app names an algorithm by number, sent as text. An id that is not listed here is an error.
 */
const algorithms = new Map<string, Algorithm>([
  ['8', 'similar'],
  ['9', 'complementary'],
  ['13', 'forgotten'],
]);

function readFilters(filters: AlgoFilterValue[]) {
  // Joins all filters with the same id and splits their values at commas, so "a,b" in one filter
  // equals "a" and "b" in two.
  const valuesOf = (id: string) =>
    filters.filter((filter) => filter.id === id).flatMap(({ value }) => value.split(','));
  const [hubId] = valuesOf('hub_name');
  if (!hubId) throw new GraphQLError('Name the hub in the filter "hub_name"');
  // Without this filter up to 50 products are returned. Zero is allowed and gives an empty list,
  // while "2.5", "-1" and "ten" are errors.
  const [text = '50'] = valuesOf('number_of_products');
  const count = Number(text);
  if (!Number.isInteger(count) || count < 0)
    throw new GraphQLError(`"number_of_products" must be a whole number, not "${text}"`);
  // Skus may arrive under either filter name and are merged. Empty entries, as in "a,,b", are
  // dropped.
  return { hubId, count, skus: [...valuesOf('sku'), ...valuesOf('sku_list')].filter(Boolean) };
}

export const rankingResolvers: Resolvers = {
  Query: {
    topSortInfo: (_parent, { skuList, isActive }, { world }) =>
      holdAuction(world, skuList ?? [], isActive ?? true),

    getRecSpecificSkusRankings: (_parent, args, { world }) => {
      // Called only so that an unknown hub fails instead of leaving all skus without a rank.
      inventoryOf(world, args.hubId);
      const skus = [...new Set(args.inputSkuList)];
      // Only skus that the hub sells take part. The user's id is part of the noise key, so users
      // can get different orders.
      const ranked = skus
        .filter((sku) => productOf(world, args.hubId, sku))
        .toSorted((a, b) => noiseOf(`${args.userId} ${a}`) - noiseOf(`${args.userId} ${b}`));
      // Answers in the order of the request, once per sku. If the hub sells a and b but not c, and
      // b sorts first, then a, c, b get 2, null, 1.
      return skus.map((sku) => ({
        sku,
        rank: ranked.includes(sku) ? ranked.indexOf(sku) + 1 : null,
      }));
    },

    getAlgorithmPredictions: (_parent, { id, filterValues }, { world }) => {
      const algorithm = algorithms.get(id);
      if (!algorithm) throw new GraphQLError(`No algorithm has the id "${id}"`);
      const { hubId, count, skus } = readFilters(filterValues);
      // The cut comes last, so the count limits the finished prediction and not the offers it is
      // made from.
      return predict(algorithm, inventoryOf(world, hubId).offers, skus).slice(0, count);
    },
  },
};
