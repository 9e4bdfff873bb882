import type { BackdropName } from '../../pictures/backdrops.ts';
import type { ListedProducts } from '../../world/schedules.ts';

/** One row of a screen. Texts for both countries are written as in the catalogue's tables. */
export interface Row {
  widget: string;
  title?: string;
  /** A category's id, for rows of the category screen. */
  category?: string;
  campaigns?: CampaignTable[];
}

export interface CampaignTable {
  title: string;
  /** A backdrop and the emoji before it, the most important first. */
  picture?: [backdrop: BackdropName, ...things: string[]];
  /** Printed in pictures that the app writes nothing on. */
  words?: [headline: string, line: string];
  /** Categories or sub-categories that its products come from. */
  from?: string[];
  count?: number;
  /** Only what is cheaper today. */
  reduced?: boolean;
  brand?: string;
  tag?: string;
  /** Everything that opens a bundle. */
  bundled?: boolean;
  /** Products by their labels, in place of `from`. */
  products?: string[];
  chosenBy?: ListedProducts;
  /** Quantity, label, and "!" before what the dish cannot do without. */
  ingredients?: string[];
  /** Further fields by their type; texts may have two sides. */
  fields?: Record<string, string | string[] | boolean>;
  segment?: string;
}
