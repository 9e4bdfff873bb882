import type { BackdropName } from '../../pictures/backdrops.ts';
import type { ProductsField } from '../../world/schedules.ts';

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
  /** A backdrop and the emoji drawn on it, the most important first. */
  picture?: [backdrop: BackdropName, ...emojis: string[]];
  /** Drawn into the picture, for banners on which the app overlays no text. */
  words?: [headline: string, line: string];
  /** Categories or sub-categories that its products come from. */
  from?: string[];
  count?: number;
  /** Only discounted products. */
  reduced?: boolean;
  brand?: string;
  tag?: string;
  /** Only products that belong to a bundle. */
  bundled?: boolean;
  /** Products by title, in place of `from`. */
  products?: string[];
  chosenBy?: ProductsField['__typename'];
  /** Quantity and title; a leading "!" marks an essential ingredient. */
  ingredients?: string[];
  /** Extra fields by type; texts may be written as "Portuguese | Spanish". */
  fields?: Record<string, string | string[] | boolean>;
  segment?: string;
}
