import type { EditorialContainer } from '../editorials/editorialRecords';

/** On home and in the search tab. */
export const SPONSORED_LANES_PER_TYPE = 2;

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
