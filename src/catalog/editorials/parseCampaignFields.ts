import { type ValueOf, namesAsValues } from '@/lib/namesAsValues';
import type { CampaignField } from './editorialRecords';

/** The typed fields of a campaign in an editorial schedule. */
export const CampaignFieldTypes = namesAsValues(
  'BRAND',
  'BRAND_OWNER',
  'HEADER',
  'SUBTITLE',
  'DISCLAIMER',
  'BADGE',
  'SHOW_SUB_CATEGORIES',
  'HIDE_OOS',
  'PRODUCTS',
  'COLOR',
  'HIDE_CAMPAIGN',
  'RERANK_CAMPAIGN',
  'AD_TAG',
  'TOTAL_TIME',
  'SERVINGS',
  'HOW_TO_MAKE',
  'LOGO',
  'DEEPLINK_URL',
  'HIDE_TITLE',
  'SHOW_TITLE',
  'ENABLE_TOPSORT',
  'TITLE_COLOR',
  'MEDIA',
  'HIDE_UNBUNDLED_PRODUCTS',
  'MINIMUM_ORDER_VALUE',
  'SAVINGS',
  'PROMO_CODE',
  'ESSENTIAL_PRODUCT',
  'ENABLE_VOND_REC_SORT',
);
export type CampaignFieldTypes = ValueOf<typeof CampaignFieldTypes>;

export const MediaTypes = namesAsValues('IMAGE', 'VIDEO');
export type MediaTypes = ValueOf<typeof MediaTypes>;

type FieldsByType = Partial<Record<string, CampaignField>>;

/** Reads a field's value; false, 0 and '' count as absent. */
const value =
  <Value>(type: CampaignFieldTypes) =>
  (fields: FieldsByType) =>
    (fields[type]?.value || undefined) as Value | undefined;
const text = value<string>;
const texts = value<string[]>;
const flag = value<boolean>;

const trimmed = (type: CampaignFieldTypes) => (fields: FieldsByType) => {
  const found: unknown = fields[type]?.value;
  return (typeof found === 'string' && found.trim()) || undefined;
};

const picture = (type: CampaignFieldTypes) => (fields: FieldsByType) => {
  const media = fields[type]?.media;
  return (media?.type === MediaTypes.IMAGE && media.baseUrl) || undefined;
};

const isTitleShown = flag(CampaignFieldTypes.SHOW_TITLE);
const isTitleHidden = flag(CampaignFieldTypes.HIDE_TITLE);

const readers = {
  headerText: text(CampaignFieldTypes.HEADER),
  subtitleText: text(CampaignFieldTypes.SUBTITLE),
  disclamerText: text(CampaignFieldTypes.DISCLAIMER),
  imageBaseUrl: picture(CampaignFieldTypes.MEDIA),
  badgeText: text(CampaignFieldTypes.BADGE),
  isSubcategoriesShown: flag(CampaignFieldTypes.SHOW_SUB_CATEGORIES),
  hideOos: flag(CampaignFieldTypes.HIDE_OOS),
  color: trimmed(CampaignFieldTypes.COLOR),
  hideCampaign: flag(CampaignFieldTypes.HIDE_CAMPAIGN),
  rerankOosProducts: flag(CampaignFieldTypes.RERANK_CAMPAIGN),
  adTag: text(CampaignFieldTypes.AD_TAG),
  totalTime: text(CampaignFieldTypes.TOTAL_TIME),
  howToMake: texts(CampaignFieldTypes.HOW_TO_MAKE),
  servings: text(CampaignFieldTypes.SERVINGS),
  logoBaseUrl: (fields: FieldsByType) =>
    picture(CampaignFieldTypes.LOGO)(fields) ?? text(CampaignFieldTypes.LOGO)(fields),
  deeplinkUrl: text(CampaignFieldTypes.DEEPLINK_URL),
  hideTitle: (fields: FieldsByType) => !isTitleShown(fields) && isTitleHidden(fields),
  titleColor: text(CampaignFieldTypes.TITLE_COLOR),
  hideUnbundledProducts: flag(CampaignFieldTypes.HIDE_UNBUNDLED_PRODUCTS),
  minimumOrderValue: text(CampaignFieldTypes.MINIMUM_ORDER_VALUE),
  savings: text(CampaignFieldTypes.SAVINGS),
  promoCode: text(CampaignFieldTypes.PROMO_CODE),
  essentialProduct: texts(CampaignFieldTypes.ESSENTIAL_PRODUCT),
  enableTopsort: flag(CampaignFieldTypes.ENABLE_TOPSORT),
  enableVondRecSort: flag(CampaignFieldTypes.ENABLE_VOND_REC_SORT),
  brandText: text(CampaignFieldTypes.BRAND),
  brandOwnerText: text(CampaignFieldTypes.BRAND_OWNER),
};

export type ParsedCampaignFields = {
  [Name in keyof typeof readers]: ReturnType<(typeof readers)[Name]>;
};

/** Reads a campaign's typed fields; the first field of each type wins. */
export function parseCampaignFields(fields: readonly CampaignField[]): ParsedCampaignFields {
  const byType: FieldsByType = Object.create(null);
  for (const field of fields) byType[field.fieldType ?? ''] ??= field;
  return Object.fromEntries(
    Object.entries(readers).map(([name, read]) => [name, read(byType)]),
  ) as ParsedCampaignFields;
}
