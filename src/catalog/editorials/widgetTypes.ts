import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';
import type { CampaignWidgetData } from './editorialRecords';

/** The containers of editorial schedules; numbered variants begin with their base name. */
export const WidgetTypes = namesAsValues(
  'X_LARGE_EGG_BANNER',
  'DEEPLINK',
  'SINGLE_PRODUCT_SWIMLANE',
  'SINGLE_PRODUCT_SWIMLANE_1',
  'SINGLE_PRODUCT_SWIMLANE_2',
  'SINGLE_PRODUCT_SWIMLANE_3',
  'LARGE_BANNER',
  'LARGE_BANNER_1',
  'LARGE_BANNER_2',
  'SMALL_BANNER',
  'SMART_BASKETS',
  'COLLECTION',
  'SURVEYS_WIDGET',
  'RECIPES',
  'BUY_AGAIN',
  'MENU_WIDGET',
  'CATEGORIES',
  'RECOMMENDED_PRODUCTS',
  'CART_RECOMMENDED_PRODUCTS',
  'SIMILAR_PRODUCTS',
  'VOND_ERROR_BANNER',
  'EDITORIAL',
);
export type WidgetTypes = ValueOf<typeof WidgetTypes>;

/** The app fills these from its own data, so their campaigns and rows may be empty. */
export const appFilledContainerTypes: ReadonlySet<string> = new Set([
  WidgetTypes.CATEGORIES,
  WidgetTypes.BUY_AGAIN,
  WidgetTypes.MENU_WIDGET,
  WidgetTypes.RECOMMENDED_PRODUCTS,
  WidgetTypes.CART_RECOMMENDED_PRODUCTS,
  WidgetTypes.SIMILAR_PRODUCTS,
  WidgetTypes.SURVEYS_WIDGET,
]);

/** Whether this widget type is shown even without campaigns or products. */
export const isShownEmpty = (widgetType: string) =>
  appFilledContainerTypes.has(widgetType) || widgetType === WidgetTypes.DEEPLINK;

/** A lane of products; each of its campaigns is a row of its own. */
export const isSwimlane = (widgetType: string) =>
  widgetType.startsWith(WidgetTypes.SINGLE_PRODUCT_SWIMLANE);
export const isLargeBanner = (widgetType: string) =>
  widgetType.startsWith(WidgetTypes.LARGE_BANNER);
export const isSmallBanner = (widgetType: string) =>
  widgetType.startsWith(WidgetTypes.SMALL_BANNER);

const widgetShapes = {
  [WidgetTypes.X_LARGE_EGG_BANNER]: 'main',
  [WidgetTypes.SMALL_BANNER]: 'banner-small',
  [WidgetTypes.SMART_BASKETS]: 'smart-baskets',
  [WidgetTypes.RECIPES]: 'recipes',
  [WidgetTypes.DEEPLINK]: 'banner-narrow',
} as const;
type WidgetShape = (typeof widgetShapes)[keyof typeof widgetShapes];

export const getWidgetShape = (widgetType: string): WidgetShape | undefined =>
  (widgetShapes as Partial<Record<string, WidgetShape>>)[widgetType];

/** A campaign is clickable when it has products or is a deep link. */
export const isWidgetClickable = ({
  containerType,
  products,
}: Partial<Pick<CampaignWidgetData, 'containerType' | 'products'>> = {}) =>
  containerType === WidgetTypes.DEEPLINK || Boolean(products?.length);
