import { beforeEach, expect, test, vi } from 'vitest';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import * as services from '@/api/services/catalog';
import { setupStore } from '@/app/store';
import { fillShelves, product } from '@/testing/products';
import { fetchSponsoredProducts } from '../sponsored/fetchSponsoredProducts';
import { getCampaignTrackingData } from './campaignTracking';
import { forkProductSwimlaneItemViewed } from './forkProductSwimlaneItemViewed';
import { parseEditorialGroups } from './parseEditorialGroups';

vi.mock('@/api/services/catalog');

const products = [product('a'), product('b')];
const won = { sku: 'b', topSortRank: 1, resolvedBidId: 'bid', auctionId: 'auction' };
const { auctionId, resolvedBidId, topSortRank } = won;
const ad = { auctionId, resolvedBidId, topSortRank };

let store: ReturnType<typeof setupStore>;
beforeEach(() => {
  store = setupStore();
  fillShelves(store.dispatch, products);
});

test.each([
  [{ id: 'x', containerType: 'LARGE_BANNER' }, 'x'],
  [{ id: 'x', containerType: 'BUY_AGAIN' }, 'BUY_AGAIN'],
])('%j is tracked as %s', (campaign, campaignId) => {
  const { trackingData, skus } = getCampaignTrackingData({ ...campaign, products }, 2, 1);
  expect(trackingData).toMatchObject({ campaignId, rowNumber: 2, positionNumber: 1 });
  expect(skus).toEqual(['a', 'b']);
});

test('a campaign that is gone is not tracked', () => {
  expect(getCampaignTrackingData(undefined)).toEqual({
    trackingData: null,
    skus: [],
    locationAttributes: [],
  });
});

test('a lane is reported once its sponsored products are known, with those in front', async () => {
  const campaignViewed = vi.spyOn(AnalyticsService, 'trackCampaignViewed');
  const productViewed = vi.spyOn(AnalyticsService, 'trackProductTileViewed');
  const fields = [{ fieldType: 'PRODUCTS', products }];
  const [item] = parseEditorialGroups(
    [
      {
        id: 'row',
        container: { id: 'SINGLE_PRODUCT_SWIMLANE' },
        schedules: [{ campaign: { id: 'lane', fields } }],
      },
    ],
    true,
    (sku) => products.find((candidate) => candidate.sku === sku),
  ).editorialGroupsData.containers;
  if (!item) throw new Error('The lane is not shown');
  const view = () =>
    store.dispatch(
      forkProductSwimlaneItemViewed({
        item,
        index: 3,
        visibleProducts: [product('b', { locationAttributes: ad })],
      }),
    );

  vi.mocked(services.fetchTopSortInfoProductsQuery).mockResolvedValue([won]);
  const request = { categoryId: 'lane', skus: ['a', 'b'], topsortEnabled: true };
  const answer = store.dispatch(fetchSponsoredProducts(request));
  view();
  expect(campaignViewed).not.toHaveBeenCalled();

  await answer;
  productViewed.mockClear();
  view();
  const campaign = expect.objectContaining({ campaignId: 'lane', rowNumber: 3 });
  expect(campaignViewed.mock.calls).toEqual([[campaign, [ad, expect.anything()], ['b', 'a']]]);
  expect(productViewed.mock.calls).toEqual([[['b'], [ad], campaign]]);
});
