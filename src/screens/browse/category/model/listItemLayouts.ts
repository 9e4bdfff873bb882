import { invert } from 'es-toolkit/object/invert';
import { HEIGHT_SMALL, SMALL_BANNER_HEIGHT } from '@/ui';
import { vp } from '@/ui/theme';

const typesByName = {
  productCard: 1,
  subCategoryHeader: 2,
  categoryBanner: 3,
  sponsoredProductCards: 4,
  smallBannerWidget: 5,
  productCardFiller: 6,
} as const;
export const ListItemLayoutTypes = { ...typesByName, ...invert(typesByName) };
export type ListItemLayoutTypes = (typeof typesByName)[keyof typeof typesByName];

export const NUM_COLUMNS = 3;

const PRODUCT_CARD_HEIGHT = HEIGHT_SMALL;
export const CATEGORY_BANNER_HEIGHT = vp(80);
export const SUBCATEGORY_HEADER_HEIGHT = vp(38);
const DIVIDER_HEIGHT = vp(10);

export const SUBCATEGORY_HEADER_LAYOUT_HEIGHT = SUBCATEGORY_HEADER_HEIGHT + DIVIDER_HEIGHT;
export const PRODUCT_CARD_LAYOUT_HEIGHT = PRODUCT_CARD_HEIGHT + DIVIDER_HEIGHT;
export const CATEGORY_BANNER_LAYOUT_HEIGHT = CATEGORY_BANNER_HEIGHT + DIVIDER_HEIGHT;
export const SPONSORED_PRODUCTS_CARD_LAYOUT_HEIGHT = PRODUCT_CARD_HEIGHT + DIVIDER_HEIGHT;
export const SMALL_BANNER_WIDGET_LAYOUT_HEIGHT = SMALL_BANNER_HEIGHT + DIVIDER_HEIGHT;

export interface ListItemLayout<Type extends ListItemLayoutTypes = ListItemLayoutTypes> {
  type: Type;
  span: number;
  /** The height, including the divider below the row. */
  size: number;
}

const cell = <Type extends ListItemLayoutTypes>(type: Type): ListItemLayout<Type> => ({
  type,
  span: 1,
  size: PRODUCT_CARD_LAYOUT_HEIGHT,
});

const row = <Type extends ListItemLayoutTypes>(type: Type, size: number): ListItemLayout<Type> => ({
  type,
  span: NUM_COLUMNS,
  size,
});

/** Each record is shared by all items of its type. */
export const layouts = {
  productCard: cell(ListItemLayoutTypes.productCard),
  productCardFiller: cell(ListItemLayoutTypes.productCardFiller),
  subCategoryHeader: row(ListItemLayoutTypes.subCategoryHeader, SUBCATEGORY_HEADER_LAYOUT_HEIGHT),
  categoryBanner: row(ListItemLayoutTypes.categoryBanner, CATEGORY_BANNER_LAYOUT_HEIGHT),
  sponsoredProductCards: row(
    ListItemLayoutTypes.sponsoredProductCards,
    SPONSORED_PRODUCTS_CARD_LAYOUT_HEIGHT,
  ),
  smallBannerWidget: row(ListItemLayoutTypes.smallBannerWidget, SMALL_BANNER_WIDGET_LAYOUT_HEIGHT),
};
