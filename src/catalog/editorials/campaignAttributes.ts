import type { CampaignTrackerArgs, EventAttributes } from '@/analytics/analyticsOperations';
import { getState } from '@/state/access';
import type { CampaignScreenData } from './editorialRecords';
import { selectCampaignsScreenData, selectContainerByEditorialId } from './editorialsSelectors';

/** The lanes that the app fills by itself have no model of their own. */
const algoNames: Record<string, string> = {
  BUY_AGAIN: 'buy_again',
  CART_RECOMMENDED_PRODUCTS: 'did_you_forget_something',
  SIMILAR_PRODUCTS: 'similar_products',
  RECOMMENDED_PRODUCTS: 'complimentary_products',
};

const SWIMLANE = /^(SINGLE_PRODUCT_SWIMLANE|BUY_AGAIN|RECOMMENDED_PRODUCTS|SIMILAR_PRODUCTS)/;

function formatContainerType(type?: string): string | undefined {
  if (type === 'CART_RECOMMENDED_PRODUCTS') return 'RECOMMENDED_PRODUCTS';
  return type && SWIMLANE.test(type) ? 'SINGLE_PRODUCT_SWIMLANE' : type;
}

/** A campaign's analytics attributes; `args` stand in for a campaign that the store lacks. */
export function getCampaignAttributes(args?: CampaignTrackerArgs): EventAttributes {
  if (!args?.campaignId) return {};
  const state = getState();
  const { campaignId, containerType } = args;
  const campaign: Partial<CampaignScreenData> =
    selectCampaignsScreenData(state)[campaignId] ?? args;
  const products = campaign.data ?? [];
  const inStock = products.filter(({ quantity }) => Number(quantity) >= 1).length;
  const algoName = containerType && algoNames[containerType];
  const collection =
    containerType === 'COLLECTION'
      ? selectContainerByEditorialId(state, campaign.editorialId ?? '')
      : undefined;

  return {
    'Campaign Title': campaign.title,
    'Campaign ID': campaign.id,
    'Onsite Campaign ID': campaign.metricsId,
    Badge: Boolean(campaign.badge),
    Subtitle: Boolean(campaign.subtitle),
    Header: Boolean(campaign.headerTitle),
    'Number of SKUs in Stock': inStock,
    'Number of SKUs Out of Stock': products.length - inStock,
    'Total Number of SKUs': products.length,
    'Container Type': formatContainerType(containerType),
    'Row Number': args.rowNumber,
    'Position Number': args.positionNumber,
    'Campaign Type': campaign.campaignType,
    'Collections Title': collection?.container.title,
    Sponsored: Boolean(campaign.adTag),
    ...campaign.recommendationsAlgorithmModel,
    ...(algoName && { 'Algo Name': algoName }),
    'Campaign Sorted': Boolean(campaign.enableVondRecSort),
    'Campaign Brand': campaign.brand,
    'Campaign Brand Owner': campaign.brandOwner,
    'Vond Rec Rank': campaign.vondRecRank,
  };
}
