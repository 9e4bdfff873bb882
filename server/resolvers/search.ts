/*
 * Searches the products that one hub offers and returns the best matches with the result of an ad
 * auction over them. The search term and the titles go through the same normalization, then each
 * product is scored by its name and its category's titles. Products without a score are dropped
 * before sorting and cutting.
 */
import { randomUUID } from 'node:crypto';
import { GraphQLError } from 'graphql';
import type { Resolvers } from '../http/graphql.ts';
import { holdAuction } from '../world/auction.ts';
import { type Category, type Product, inventoryOf } from '../world/shop.ts';

const MAX_RESULTS = 120;

/** Lower case without accents, so that "pao" finds "Pão". */
const normalize = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

/** Relevance: a match in the name counts more than one in the category; 0 unless all words match. */
function scoreOf(words: string[], name: string, category: string): number {
  // Each word earns its best match only. "pao queijo" against "pao de queijo" gives 4 for the
  // start of the name plus 3 for a later word, so 7.
  const scores = words.map((word) => {
    if (name.startsWith(word)) return 4;
    if (name.includes(` ${word}`)) return 3;
    return category.includes(` ${word}`) ? 1 : 0;
  });
  // One word without a match rules the product out, however well the others do.
  return scores.includes(0) ? 0 : scores.reduce<number>((total, score) => total + score, 0);
}

/**
 * Maps a subcategory's id to both titles in one text. The leading space lets the first word match
 * too, as scoreOf looks for a space before each word.
 */
function categoryNamesOf(categories: Category[]): Map<string, string> {
  return new Map(
    categories.flatMap(({ title, subCategories }) =>
      subCategories.map((subCategory) => [
        subCategory.id,
        normalize(` ${title} ${subCategory.title}`),
      ]),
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
      const { hub, offers } = inventoryOf(world, hubId);
      const words = normalize(searchTerm).split(/\s+/).filter(Boolean);
      const categoryNames = categoryNamesOf(world.categories[hub.country]);
      // Only a product's first subcategory counts, even if it is listed in several.
      const categoryNameOf = ({ subCategoryIds: [id = ''] }: Product) =>
        categoryNames.get(id) ?? '';
      // The sort is stable, so products with equal scores keep the order of the hub's offers. A
      // blank term leaves no words and therefore no results.
      const products = offers
        .map(({ product }) => ({
          product,
          score: words.length
            ? scoreOf(words, normalize(product.title2), categoryNameOf(product))
            : 0,
        }))
        .filter(({ score }) => score > 0)
        .toSorted((a, b) => b.score - a.score)
        .slice(0, MAX_RESULTS)
        .map(({ product }) => product);
      const skus = products.map(({ sku }) => sku);
      return { products, queryId: randomUUID(), topSortInfo: holdAuction(world, skus) };
    },
  },
};
