import type { CampaignProduct } from '@/api/parsers/products/productRecords';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import { selectCampaignsScreenData } from '@/catalog/editorials/editorialsSelectors';
import { useAppSelector } from '@/state/access';

const NO_PRODUCTS: CampaignProduct[] = [];

export function useCampaignRecord(campaignId: string): CampaignScreenData | undefined {
  return useAppSelector((state) => {
    const records = selectCampaignsScreenData(state);
    // The id may come from a link, and "constructor" is no campaign.
    return Object.hasOwn(records, campaignId) ? records[campaignId] : undefined;
  });
}

/** A campaign's products, and the same by sub-category where the campaign shows those. */
export function useCampaignProducts(campaignId: string) {
  const campaign = useCampaignRecord(campaignId);
  return { data: campaign?.data ?? NO_PRODUCTS, subCategory: campaign?.subCategory };
}
