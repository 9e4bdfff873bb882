import { getCurrentRouteName } from '@/platform/navigation/navigationRef';
import type { TrackedLocation } from './analyticsOperations';

type Locations = readonly TrackedLocation[];

/** One entry per category, so the lists are not parallel to the locations. */
export function getCategoryAttributes(locations: Locations = []) {
  const categories = locations.flatMap((location) => location.categories ?? []);
  return {
    'Category Name': categories.map(({ title }) => title ?? ''),
    'Category ID': categories.map(({ id }) => id ?? ''),
  };
}

/** One entry per sub-category, so the lists are not parallel to the locations. */
export function getSubcategoryAttributes(locations: Locations = []) {
  const subCategories = locations.flatMap((location) => location.subCategories ?? []);
  return {
    'Sub-Category Name': subCategories.map(({ title }) => title ?? ''),
    'Sub-Category ID': subCategories.map(({ id }) => id ?? ''),
  };
}

export const getTopsortAttributes = (locations: Locations = []) => ({
  'Topsort Sorting': locations.map(({ topSortRank }) => Number.isInteger(topSortRank)),
  'Topsort Rank': locations.map(({ topSortRank }) => topSortRank ?? null),
  'Topsort Auction ID': locations.map(({ auctionId }) => auctionId ?? ''),
  'Topsort Resolved Bid ID': locations.map(({ resolvedBidId }) => resolvedBidId ?? ''),
});

export function getSourceScreenAttributes(locations: Locations = []) {
  const currentScreen = getCurrentRouteName();
  return { 'Source Screen': locations.map(({ sourceScreen }) => sourceScreen || currentScreen) };
}
