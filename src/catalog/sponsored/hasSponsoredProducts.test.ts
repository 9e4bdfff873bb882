import { expect, test } from 'vitest';
import { campaign, feedRow } from '@/testing/campaigns';
import { hasSponsoredProducts } from './hasSponsoredProducts';

test.for([
  { enabled: false, limit: 2, place: 0, own: true, expected: false },
  { enabled: true, limit: 2, place: 1, own: false, expected: true },
  { enabled: true, limit: 2, place: 2, own: true, expected: false },
  { enabled: true, limit: 0, place: 2, own: true, expected: true },
  { enabled: true, limit: 2, place: undefined, own: false, expected: false },
])('enabled $enabled, limit $limit, lane $place, own setting $own', (row) => {
  const lane = feedRow('SINGLE_PRODUCT_SWIMLANE', [campaign('a', { enableTopsort: row.own })]);
  const settings = { topSortEnabled: row.enabled, topSortSwimlaneLimit: row.limit };
  expect(hasSponsoredProducts({ ...lane, containerTypeIndex: row.place }, settings)).toBe(
    row.expected,
  );
});
