import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import { findMatches, highlight } from '../../rules/search.ts';
import type { Resolvers } from '../../schema/types.generated.ts';
import { holdAuction } from '../../world/auction.ts';
import { type Category, type Product, inventoryOf } from '../../world/shop.ts';
import { type ServerContext, assortmentOf, countryOf } from '../context.ts';

const MAX_RESULTS = 120;
const MAX_SUGGESTIONS = 6;

/**
 * Matches by name come first, then those of a sub-category's title. A category is too wide to join
 * them ("Leites e Ovos" for "ovos"), so its title counts only when nothing else matches.
 */
function searchIn(products: Product[], categories: Category[], term: string): Product[] {
  const places = new Map(
    categories.flatMap((category) =>
      category.subCategories.map((subCategory) => [subCategory.id, { category, subCategory }]),
    ),
  );
  const matchWith = (level?: 'category' | 'subCategory') =>
    findMatches(term, products, ({ title2, subCategoryIds: [id = ''] }) =>
      level ? `${title2} ${places.get(id)?.[level].title}` : title2,
    );
  const found = new Set([...matchWith(), ...matchWith('subCategory')]);
  return found.size ? [...found] : matchWith('category');
}

/** Terms that find something in the request's country and assortment, shortest first. */
function knownTerms(context: ServerContext): string[] {
  const { world } = context;
  const products = [...world.hubs.values()]
    .filter((hub) => hub.country === countryOf(context) && hub.assortment === assortmentOf(context))
    .flatMap(({ id }) => inventoryOf(world, id).offers.map(({ product }) => product));
  const terms = products.flatMap(({ title2, brand }) => {
    const name = title2.replace(brand, '').trim();
    return [name, name.split(' ')[0] ?? '', brand].map((term) => term.toLowerCase());
  });
  return [...new Set(terms)].toSorted((a, b) => a.length - b.length);
}

export const searchResolvers: Resolvers = {
  Query: {
    searchProducts: (_parent, { searchTerm, hubId }, { world }) => {
      if (!hubId) throw new GraphQLError('Name the hub to search in');
      const { hub, offers } = inventoryOf(world, hubId);
      const sold = offers.map(({ product }) => product);
      const matches = searchIn(sold, world.categories[hub.country], searchTerm);
      const products = matches.slice(0, MAX_RESULTS);
      const skus = products.map(({ sku }) => sku);
      return { products, queryId: randomUUID(), topSortInfo: holdAuction(world, skus) };
    },

    searchQuerySuggestions: (_parent, { searchTerm }, context) => ({
      searchTerm,
      querySuggestions: findMatches(searchTerm, knownTerms(context), (term) => term)
        .slice(0, MAX_SUGGESTIONS)
        .map((term) => ({ objectId: term, value: highlight(term, searchTerm) })),
    }),
  },
};
