import type { EditorialContainer } from '@/catalog/editorials/editorialRecords';

export interface SponsoredLanes {
  topSortEnabled?: boolean;
  /** How many lanes of each swimlane type carry sponsored products; overrides the campaigns. */
  topSortSwimlaneLimit?: number;
}

export function hasSponsoredProducts(
  { containerTypeIndex, campaignsWidgetData: [campaign] }: EditorialContainer,
  { topSortEnabled, topSortSwimlaneLimit }: SponsoredLanes,
): boolean {
  if (!topSortEnabled) return false;
  if (topSortSwimlaneLimit && containerTypeIndex !== undefined) {
    return containerTypeIndex < topSortSwimlaneLimit;
  }
  return Boolean(campaign?.enableTopsort);
}
