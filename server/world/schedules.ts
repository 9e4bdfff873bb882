/** What is planned for the screens of the app: rows of widgets, each with its campaigns. */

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

/** Customers that a campaign is meant for (1) or kept from (-1). */
export interface UserSegment {
  filter: 1 | -1;
  name: string;
}

export interface Campaign {
  id: string;
  metricsId: string;
  title: string;
  type: { name: string };
  /** The ranking service's place for it; none for a campaign that it does not know yet. */
  rank: number | null;
  fields: CampaignField[];
}

/** The id says what the field means, such as "HEADER". */
export type CampaignField = { id: string } & (
  | { __typename: 'CampaignFieldMedia'; scene: string }
  | { __typename: 'CampaignFieldJson'; value: unknown }
  | { __typename: 'CampaignFieldRecipesProducts'; products: RecipeProduct[] }
  | { __typename: ListedProducts; skus: string[] }
);

/** Lists that differ in who chose the products. */
export type ListedProducts =
  | 'CampaignFieldProducts'
  | 'CampaignFieldTopSortProducts'
  | 'CampaignFieldDynamicProducts'
  | 'CampaignFieldRecProducts';

export interface RecipeProduct {
  sku: string;
  count: number;
  essential: boolean;
}
