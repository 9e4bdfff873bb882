/** The editorial content of each screen: rows of widgets, each with its campaigns. */

export type Screen =
  | 'activeOrder'
  | 'cart'
  | 'category'
  | 'home'
  | 'newUserHome'
  | 'search'
  | 'superHome';

export interface ScheduleGroup {
  id: string;
  order: number;
  title: string;
  /** Only for rows of the category screen. */
  category?: string;
  container: { id: string; title: string };
  schedules: { order: number; userSegments: UserSegment[]; campaign: Campaign }[];
}

/** A customer segment that a campaign includes (1) or excludes (-1). */
export interface UserSegment {
  filter: 1 | -1;
  name: string;
}

export interface Campaign {
  id: string;
  metricsId: string;
  title: string;
  type: { name: string };
  /** From the ranking service; null for a campaign that it has not ranked yet. */
  rank: number | null;
  fields: CampaignField[];
}

/** The id says what the field means, such as "HEADER". */
export type CampaignField =
  | MediaField
  | ProductsField
  | { __typename: 'CampaignFieldJson'; id: string; value: unknown }
  | { __typename: 'CampaignFieldRecipesProducts'; id: string; products: RecipeProduct[] };

export interface MediaField {
  __typename: 'CampaignFieldMedia';
  id: string;
  scene: string;
}

/** A list of products, by source: editors, the auction, a search or recommendations. */
export interface ProductsField {
  __typename:
    | 'CampaignFieldProducts'
    | 'CampaignFieldTopSortProducts'
    | 'CampaignFieldDynamicProducts'
    | 'CampaignFieldRecProducts';
  id: string;
  skus: string[];
}

export interface RecipeProduct {
  sku: string;
  count: number;
  essential: boolean;
}
