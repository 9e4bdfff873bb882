/*
 * Serves a hub's catalogue: its category tree, its products and the details of each product.
 * availableCategories returns only the hub's id, and the field resolvers below build the tree or
 * the product list from it when a query asks for them. Price and stock are looked up per hub,
 * since a product itself carries neither. Picture addresses are put together from the origin of
 * the request and the sku.
 */
import { GraphQLError } from 'graphql';
import { varyPictures } from '../../pictures/variety.ts';
import type { Resolvers } from '../../schema/types.generated.ts';
import { type Product, productOf, inventoryOf } from '../../world/shop.ts';
import type { World } from '../../world/world.ts';
import { type ServerContext, originOf } from '../context.ts';

/** The category tree of a hub with its products, without branches that would be empty. */
function categoryTree(world: World, hubId: string, origin: string) {
  const { hub, offers } = inventoryOf(world, hubId);
  // Groups the offered products by subcategory id. A product with two subcategories is listed
  // under both, and a key exists only where there is at least one product.
  const products = new Map<string, Product[]>();
  for (const { product } of offers) {
    for (const id of product.subCategoryIds) {
      const listed = products.get(id);
      if (listed) listed.push(product);
      else products.set(id, [product]);
    }
  }
  // Follows the order of the country's categories. Subcategories without products go first, and
  // only then can a category be recognized as empty and dropped.
  return world.categories[hub.country]
    .map(({ id, title, subCategories }) => ({
      cmsMainCategory: {
        wemu_id: id,
        title,
        list_image_three: { url: `${origin}/pictures/categories/${id}.webp` },
      },
      subCategories: subCategories
        .filter((subCategory) => products.has(subCategory.id))
        .map((subCategory) => ({
          cmsSubCategory: { wemu_id: subCategory.id, title: subCategory.title },
          products: varyPictures(products.get(subCategory.id) ?? []).map((cmsProduct) => ({
            cmsProduct,
          })),
        })),
    }))
    .filter(({ subCategories }) => subCategories.length > 0);
}

/**
 * Takes the suffix of the file name first and returns a resolver: an empty suffix gives the front,
 * "-served" and "-back" the other views.
 */
const picture = (name: string) => (product: Product, _args: unknown, context: ServerContext) =>
  `${originOf(context)}/pictures/products/${product.sku}${name}.webp`;

const frontPicture = (product: Product, args: unknown, context: ServerContext) => ({
  url: picture('')(product, args, context),
  fileName: `${product.sku}.webp`,
});

export const catalogueResolvers: Resolvers = {
  Query: {
    availableCategories: (_parent, { hubId }, { world }) => {
      // The result is not needed; the call makes an unknown hub id fail here, before any field is
      // resolved.
      inventoryOf(world, hubId);
      return { hubId };
    },
    products: (_parent, { where }, { world }) => {
      // Only a missing list is an error. An empty one passes and gives an empty answer.
      if (!where?.sku_in) throw new GraphQLError('Name the products to look up in "sku_in"');
      // Unknown skus are left out silently, so the answer can be shorter than the list and must
      // not be matched to it by position. The order of the request is kept.
      return where.sku_in.map((sku) => world.products.get(sku)).filter((product) => product);
    },
  },
  InventoryByHubIdSkuList: {
    categories: ({ hubId }, _args, context) =>
      categoryTree(context.world, hubId, originOf(context)),
    products: ({ hubId }, _args, { world }) =>
      inventoryOf(world, hubId).offers.map(({ product }) => product),
  },
  Product: {
    name: ({ title2 }) => title2,
    price: ({ sku }, { hubId }, { world }) => {
      // The price belongs to the hub's offer, so the same product can cost something else in
      // another hub, and it is null where the product is not sold.
      const offer = productOf(world, hubId, sku);
      if (!offer) return null;
      const { amount, compareAtPrice, multiplier } = offer;
      // Points are whole numbers: an amount of 1250 with a multiplier of 1.5 gives 1875.
      const pointsWithMultiplier = Math.round(amount * multiplier);
      return { amount, compareAtPrice, loyalty: { multiplier, pointsWithMultiplier } };
    },
    inventory: ({ sku }, { hubId }, { world }) => productOf(world, hubId, sku),
    base_price_relevant: () => true,
    ui_content_1: ({ size }) => size.amount,
    ui_content_1_uom: ({ size }) => size.unit,
    // Only some products have a second size per piece. For the others both of these fields stay
    // empty.
    ui_content_2: ({ size }) => size.each?.amount,
    ui_content_2_uom: ({ size }) => size.each?.unit,
    brand_division: ({ brandDivision }) => brandDivision,
    brand_owner: ({ brandOwner }) => brandOwner,
    // Turns an empty owner into null, whereas brand_owner passes the empty text on.
    vendor_name: ({ brandOwner }) => brandOwner || null,
    long_description: ({ description }) => description,
    alcohol_percent_by_volume: ({ alcohol }) => alcohol,
    // A product without alcohol, or with a value of 0, needs no age check.
    age_verification_required: ({ alcohol }) => (alcohol ? 'Yes' : 'No'),
    packshot1_front_grid: frontPicture,
    // Null tells the client that there is no second picture, so it does not request a file for it.
    optimized2_other: (product, args, context) =>
      product.hasOnePicture ? null : picture('-served')(product, args, context),
    // Loose goods have no packaging and so no back to show, even when they have more than one
    // picture.
    packshot3_back: (product, args, context) =>
      product.hasOnePicture || product.picture.shape === 'loose'
        ? null
        : picture('-back')(product, args, context),
  },
  OrderProductImages: {
    packshot_front_big: frontPicture,
    packshot_front_small: frontPicture,
    packshot_back_zoom: frontPicture,
    packshot1_front_grid: frontPicture,
  },
};
