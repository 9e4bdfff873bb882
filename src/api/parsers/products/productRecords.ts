/** A category or sub-category as products name the places where they are listed. */
interface CategoryReference {
  id: string;
  title: string;
}

/** A product's catalogue fields, which seldom change. */
export interface ProductStaticFields {
  sku: string;
  name: string;
  imageUrl: string;
  size: string;
  tags?: string[];
  brand: string;
  brandDivision: string;
  brandOwner: string;
}

/** Price and stock of a product at one hub. */
export interface ProductDynamicFields {
  sku: string;
  /** What the customer pays for one unit; 0 is a valid price. */
  amount: number;
  compareAtPrice?: number;
  /** Units in stock, as the server gives them. */
  quantity?: number | null;
  /** The most units that one cart may hold; absent or 0 when there is no limit. */
  maxQuantitySold?: number;
  loyaltyMultiplier?: number;
}

/** Every place where a product is listed: the two lists are parallel arrays. */
export interface ProductCategoriesEntry {
  categories: CategoryReference[];
  subCategories: CategoryReference[];
}

/** Where and why a product was shown; it travels with every cart unit into analytics. */
export interface LocationAttributes extends Partial<ProductCategoriesEntry> {
  topSortRank?: number;
  resolvedBidId?: string;
  auctionId?: string;
  sourceScreen?: string;
}

/** The product record that screens use. */
export interface InventoryProduct extends ProductStaticFields, ProductDynamicFields {
  /** The sku. */
  id: string;
  locationAttributes?: LocationAttributes;
}

/** A product as one campaign lists it; the counts belong to recipes. */
export interface CampaignProduct extends InventoryProduct {
  count?: number;
  essential?: boolean;
}

/** What a card needs of a product, and all that a press on it is sure to hand on. */
export type CardProduct = Pick<CampaignProduct, 'sku' | 'name' | 'amount'> &
  Partial<CampaignProduct>;

export type ProductLookup = (sku: string) => InventoryProduct | undefined;

export interface CategorySummary {
  id: string;
  title?: string;
  imageUrl: string;
}

export interface CatalogSubCategory<Product = string> {
  id: string;
  title?: string;
  products: Product[];
}

/** A category with its products: their skus in the stored catalogue, records elsewhere. */
export interface CatalogCategory<Product = string> extends CategorySummary {
  subCategory: CatalogSubCategory<Product>[];
}
