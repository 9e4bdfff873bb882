import { expect, test } from 'vitest';
import { createStore } from '@/testing/createStore';
import { product } from '@/testing/products';
import { getCampaignAttributes } from './campaignAttributes';
import type { CampaignScreenData } from './editorialRecords';

test('a stored campaign is described by its record, and placed by the arguments', () => {
  const summer = {
    id: 'summer',
    title: 'Verão',
    subtitle: 'Gelados',
    data: [0, 0.5, 3].map((quantity) => product('ice', { quantity })),
    recommendationsAlgorithmModel: { 'Algo Name': 'best_sellers' },
  } as CampaignScreenData;
  createStore({ editorials: { campaignsScreenData: { summer } } });

  const args = { campaignId: 'summer', containerType: 'SINGLE_PRODUCT_SWIMLANE_2', rowNumber: 2 };
  expect(getCampaignAttributes({ ...args, title: 'Stale' })).toMatchObject({
    'Campaign Title': 'Verão',
    'Campaign ID': 'summer',
    Subtitle: true,
    Badge: false,
    'Number of SKUs in Stock': 1,
    'Number of SKUs Out of Stock': 2,
    'Container Type': 'SINGLE_PRODUCT_SWIMLANE',
    'Row Number': 2,
    'Algo Name': 'best_sellers',
  });
  expect(getCampaignAttributes({ rowNumber: 2 })).toEqual({});
});

test.each([
  ['CART_RECOMMENDED_PRODUCTS', 'RECOMMENDED_PRODUCTS', 'did_you_forget_something'],
  ['RECOMMENDED_PRODUCTS', 'SINGLE_PRODUCT_SWIMLANE', 'complimentary_products'],
  ['BUY_AGAIN', 'SINGLE_PRODUCT_SWIMLANE', 'buy_again'],
])('the lane %s, which the store lacks, is described by its arguments', (type, container, algo) => {
  createStore();
  expect(
    getCampaignAttributes({ campaignId: type, containerType: type, title: 'Lane' }),
  ).toMatchObject({
    'Campaign Title': 'Lane',
    'Campaign ID': undefined,
    'Container Type': container,
    'Algo Name': algo,
  });
});
