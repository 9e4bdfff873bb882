import type {
  CampaignProduct,
  ProductCategoriesEntry,
} from '@/api/parsers/products/productRecords';
import type {
  CampaignField,
  CampaignScreenData,
  CampaignWidgetData,
  RecommendationsAlgorithmModel,
  Schedule,
  ScheduleGroup,
} from './editorialRecords';
import { CampaignFieldTypes, type ParsedCampaignFields } from './parseCampaignFields';
import { parseSubCategory } from './shownProducts';
import { isSmallBanner } from './widgetTypes';

/** A campaign as its widget shows it, and as its own screen does. */
export interface CampaignRecords {
  widget: CampaignWidgetData;
  detail: CampaignScreenData;
}

export function makeCampaignRecords(
  { id: editorialId, category, container }: ScheduleGroup,
  { campaign, userSegments }: Schedule,
  options: ParsedCampaignFields,
  products: CampaignProduct[],
  productsCategoriesMap?: Record<string, ProductCategoriesEntry>,
): CampaignRecords {
  const title = trimmedTitle(campaign.title);
  const shared = {
    id: campaign.id,
    editorialId,
    containerType: container.id,
    title,
    subtitle: options.subtitleText,
    logoSource: buildImageSource(options.logoBaseUrl),
    badge: options.badgeText ? ({ light: true, text: options.badgeText } as const) : undefined,
    titleColor: options.titleColor,
    widgetColor: options.color,
    adTag: options.adTag,
    totalTime: options.totalTime,
    howToMake: options.howToMake,
    servings: options.servings,
    deeplinkUrl: options.deeplinkUrl,
    enableTopsort: options.enableTopsort,
    enableVondRecSort: options.enableVondRecSort,
    minimumOrderValue: options.minimumOrderValue,
    savings: options.savings,
    promoCode: options.promoCode,
    essentialProduct: options.essentialProduct,
    brand: options.brandText,
    brandOwner: options.brandOwnerText,
    vondRecRank: campaign.vondRecRank ?? undefined,
  };
  const source = buildImageSource(options.imageBaseUrl);
  return {
    widget: {
      ...shared,
      metricsId: campaign.metricsId ?? '',
      displayTitle: options.hideTitle ? '' : title,
      source,
      light: true,
      products,
    },
    detail: {
      ...shared,
      metricsId: campaign.metricsId ?? undefined,
      categoryId: category ?? undefined,
      campaignType: campaign.type?.name ?? undefined,
      // A small banner has its title in the picture, which its own screen does not show.
      displayTitle: options.hideTitle && !isSmallBanner(container.id) ? '' : title,
      headerTitle: options.headerText,
      footerLabel: options.disclamerText,
      imageSource: source,
      data: products,
      subCategory: options.isSubcategoriesShown
        ? parseSubCategory(products, productsCategoriesMap)
        : undefined,
      recommendationsAlgorithmModel: parseRecommendationsAlgorithmFields(
        campaign.fields,
        userSegments,
      ),
    },
  };
}

export const trimmedTitle = (title: unknown): string | undefined =>
  typeof title === 'string' ? title.trim() : undefined;

const buildImageSource = (baseUrl?: string) =>
  baseUrl ? { uri: `${baseUrl}/public`, headers: { Accept: 'image/webp' } } : undefined;

function parseRecommendationsAlgorithmFields(
  fields: readonly CampaignField[],
  userSegments: Schedule['userSegments'],
): RecommendationsAlgorithmModel {
  const segments = (wanted: number) =>
    (userSegments ?? []).flatMap(({ filter, name }) => (filter === wanted && name ? name : []));
  const chosen = fields.find(({ algorithmModel }) => algorithmModel);
  const media = fields.find(({ fieldType }) => fieldType === CampaignFieldTypes.MEDIA)?.media;
  const isSearched = fields.some(({ productSearch }) => productSearch?.products?.length);
  return {
    'User Segment Targeted': segments(1),
    'User Segment Excluded': segments(-1),
    ...(chosen && {
      'Algo ID': chosen.algorithmModel?.id,
      'Algo Name': chosen.algorithmModel?.name,
      'Image Type': media?.type,
      'Algo Variant': chosen.variant,
    }),
    ...(isSearched && { 'Algo Name': 'dynamic_selection' }),
  };
}
