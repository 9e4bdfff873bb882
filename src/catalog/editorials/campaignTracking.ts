import type {
  CampaignProduct,
  InventoryProduct,
  LocationAttributes,
} from '@/api/parsers/products/productRecords';
import { getState } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { combineTopsortProductsAndCampaignProducts } from '../sponsored/combineTopsortProductsAndCampaignProducts';
import { selectSponsoredProductsByCategoryId } from '../sponsored/sponsoredProductsSelectors';
import type { CampaignScreenData } from './editorialRecords';
import { appFilledContainerTypes } from './widgetTypes';

/** The record of a campaign, of its widget or of its screen. */
export interface TrackedCampaign extends Partial<
  Pick<
    CampaignScreenData,
    | 'id'
    | 'containerType'
    | 'campaignType'
    | 'editorialId'
    | 'title'
    | 'recommendationsAlgorithmModel'
  >
> {
  products?: readonly CampaignProduct[];
}

interface CampaignProductData {
  skus: string[];
  /** In step with the skus. */
  locationAttributes: LocationAttributes[];
}

export interface CampaignTrackingData extends CampaignProductData {
  /** Nothing when the campaign cannot be tracked. */
  trackingData: (Omit<TrackedCampaign, 'id' | 'products'> & CampaignPlace) | null;
}

interface CampaignPlace {
  campaignId?: string;
  rowNumber: number;
  positionNumber: number;
}

/** The products that a campaign shows, its sponsored ones first, and why each is there. */
export function getCampaignProductData({
  id = '',
  products,
}: TrackedCampaign): CampaignProductData {
  const shown: InventoryProduct[] = products
    ? combineTopsortProductsAndCampaignProducts(
        selectSponsoredProductsByCategoryId(getState(), id),
        products,
      )
    : [];
  return {
    skus: shown.map(({ sku }) => sku),
    locationAttributes: shown.map(({ locationAttributes = {} }) => locationAttributes),
  };
}

/** What analytics hears about a campaign. A failure here must not reach the customer. */
export function getCampaignTrackingData(
  campaign: TrackedCampaign | undefined,
  rowNumber = 0,
  positionNumber = 0,
): CampaignTrackingData {
  try {
    if (!campaign) throw new Error('No such campaign');
    const { id, containerType, editorialId, title } = campaign;
    const isAppFilled = appFilledContainerTypes.has(containerType ?? '');
    return {
      trackingData: {
        containerType,
        campaignId: isAppFilled ? containerType : id,
        campaignType: campaign.campaignType,
        rowNumber,
        positionNumber,
        editorialId,
        title,
        recommendationsAlgorithmModel: campaign.recommendationsAlgorithmModel,
      },
      ...getCampaignProductData(campaign),
    };
  } catch (error) {
    LOG.warn(
      `An error occurred in getCampaignTrackingData for campaign ${campaign?.containerType}: ${String(error)}`,
    );
    return { trackingData: null, locationAttributes: [], skus: [] };
  }
}
