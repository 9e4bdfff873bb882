import type { BackdropName } from '../pictures/backdrops.ts';

/**
 * The shop's range is written as tables, from which every product of both countries is made.
 *
 * A text for both countries has the Portuguese before a bar and the Spanish after it
 * ("Leite | Leche"); without a bar it reads the same in both. An empty part leaves the line out of
 * that country's shop.
 */
export interface CategoryTable {
  id: string;
  title: string;
  /** Its picture: a backdrop and emoji, the one in front first. */
  cover: [backdrop: BackdropName, ...emojis: string[]];
  subCategories: SubCategoryTable[];
}

/** Its `LineDefaults` apply to every line that does not override them. */
interface SubCategoryTable extends LineDefaults {
  title: string;
  lines: ProductLine[];
}

interface LineDefaults {
  /** A sentence for the product page. */
  about?: string;
  /** Names of `brands.ts`; none for goods sold loose. */
  brands?: string[];
  tags?: string[];
  /** The pack that the picture shows: one of `packs.ts`, or "loose". */
  pack?: string;
  /** An emoji or one of `pictures/drawings`, as "name" or "name #colour". */
  emoji?: string;
  kinds?: string[];
  /** Prices in reais by size, such as "500 g" or "6 x 350 ml"; "+" marks sizes of the plus hub. */
  sizes?: Record<string, number>;
  /** Percent by volume; its buyers must be of age. */
  alcohol?: number;
}

export interface ProductLine extends LineDefaults {
  /**
   * Its variety follows, or stands in place of "…", and then the brand. A card cuts long names, so
   * what tells one product from the next comes early ("Suco Laranja Integral").
   */
  name: string;
  /** Has no picture besides its front. */
  hasOnePicture?: boolean;
  earnsNoPoints?: boolean;
}
