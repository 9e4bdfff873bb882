import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Resolvers } from '../http/graphql.ts';
import { holdAuction } from '../world/auction.ts';
import { type Category, type Product, shelvesOf } from '../world/shop.ts';

const MOST_RESULTS = 120;

/** Lower case without accents, so that "pao" finds "Pão". */
const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** How well a product fits the words: a hit in its name counts more than one in its category. */
function fitOf(words: string[], name: string, place: string): number {
  const fits = words.map((word) => {
    if (name.startsWith(word)) return 4;
    if (name.includes(` ${word}`)) return 3;
    return place.includes(` ${word}`) ? 1 : 0;
  });
  return fits.includes(0) ? 0 : fits.reduce<number>((total, fit) => total + fit, 0);
}

function placesOf(categories: Category[]): Map<string, string> {
  return new Map(
    categories.flatMap(({ title, subCategories }) =>
      subCategories.map((subCategory) => [subCategory.id, plain(` ${title} ${subCategory.title}`)]),
    ),
  );
}

export const searchResolvers: Resolvers = {
  Query: {
    searchProducts: (
      _parent,
      { searchTerm, hubId }: { searchTerm: string; hubId?: string | null },
      { world },
    ) => {
      if (!hubId) throw new GraphQLError('Name the hub to search in');
      const { hub, offers } = shelvesOf(world, hubId);
      const words = plain(searchTerm).split(/\s+/).filter(Boolean);
      const places = placesOf(world.categories[hub.country]);
      const placeOf = ({ subCategoryIds: [id = ''] }: Product) => places.get(id) ?? '';
      const products = offers
        .map(({ product }) => ({
          product,
          fit: words.length ? fitOf(words, plain(product.title2), placeOf(product)) : 0,
        }))
        .filter(({ fit }) => fit > 0)
        .toSorted((a, b) => b.fit - a.fit)
        .slice(0, MOST_RESULTS)
        .map(({ product }) => product);
      const skus = products.map(({ sku }) => sku);
      return { products, queryId: randomUUID(), topSortInfo: holdAuction(world, skus) };
    },
  },
};
