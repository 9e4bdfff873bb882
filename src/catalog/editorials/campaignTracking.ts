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
  /** Parallel to `skus`. */
  locationAttributes: LocationAttributes[];
}

export interface CampaignTrackingData extends CampaignProductData {
  /** Null when the campaign cannot be tracked. */
  trackingData: (Omit<TrackedCampaign, 'id' | 'products'> & CampaignPlace) | null;
}

interface CampaignPlace {
  campaignId?: string;
  rowNumber: number;
  positionNumber: number;
}

/** A campaign's skus, sponsored ones first, with their location attributes. */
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

/** A campaign's analytics data. Never throws: tracking must not break a screen. */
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
