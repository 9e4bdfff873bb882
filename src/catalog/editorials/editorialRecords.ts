import type { CampaignProductEntry } from '@/api/parsers/products/campaignProducts';
import type { CampaignProduct } from '@/api/parsers/products/productRecords';

/** One row of a screen in the server's schedule. */
export interface ScheduleGroup {
  id: string;
  title?: string | null;
  /** Only in the schedule of the category screen. */
  category?: string | null;
  /** Its id is the widget type. */
  container: { id: string; title?: string | null };
  schedules: Schedule[];
}

export interface Schedule {
  userSegments?: UserSegment[] | null;
  campaign: Campaign;
}

/** Customers that a campaign is meant for (1) or kept from (-1). */
interface UserSegment {
  filter: number | null;
  name: string | null;
}

export interface Campaign {
  id: string;
  metricsId?: string | null;
  title?: string | null;
  type?: { name: string | null } | null;
  vondRecRank?: number | null;
  fields: CampaignField[];
}

/** The content depends on the field's variant; variants that a query does not select are empty. */
export interface CampaignField {
  fieldType?: string;
  value?: unknown;
  media?: { baseUrl: string | null; type: string | null } | null;
  products?: CampaignProductEntry[] | null;
  topSortInfo?: { auctionId: string | null; products: CampaignProductEntry[] | null } | null;
  productSearch?: { products: CampaignProductEntry[] | null } | null;
  variant?: string | null;
  algorithmModel?: { id: string | null; name: string | null } | null;
}

export interface ImageSource {
  uri: string;
  headers: { Accept: string };
}

interface CampaignBadge {
  light: true;
  text: string;
}

/** A campaign's algorithm and user segments, keyed by their analytics names. */
export interface RecommendationsAlgorithmModel {
  'User Segment Targeted'?: string[];
  'User Segment Excluded'?: string[];
  'Algo ID'?: string | null;
  'Algo Name'?: string | null;
  'Algo Variant'?: string | null;
  'Image Type'?: string | null;
}

/** The fields shared by a campaign's widget and its detail screen. */
interface CampaignRecord {
  id: string;
  editorialId: string;
  /** The widget type. */
  containerType: string;
  title?: string;
  /** The title to show; empty when the campaign hides it. */
  displayTitle?: string;
  subtitle?: string;
  logoSource?: ImageSource;
  badge?: CampaignBadge;
  titleColor?: string;
  widgetColor?: string;
  /** The campaign is an advertisement. */
  adTag?: string;
  totalTime?: string;
  howToMake?: string[];
  servings?: string;
  deeplinkUrl?: string;
  enableTopsort?: boolean;
  enableVondRecSort?: boolean;
  minimumOrderValue?: string;
  savings?: string;
  promoCode?: string;
  essentialProduct?: string[];
  brand?: string;
  brandOwner?: string;
  vondRecRank?: number;
}

export interface CampaignWidgetData extends CampaignRecord {
  metricsId: string;
  source?: ImageSource;
  light: true;
  products: CampaignProduct[];
}

/** For app-filled widgets only `id`, `editorialId` and `title` are set. */
export interface CampaignScreenData extends Partial<CampaignRecord> {
  id: string;
  editorialId: string;
  metricsId?: string;
  categoryId?: string;
  campaignType?: string;
  headerTitle?: string;
  footerLabel?: string;
  imageSource?: ImageSource;
  data?: CampaignProduct[];
  subCategory?: ProductSection[];
  recommendationsAlgorithmModel?: RecommendationsAlgorithmModel;
}

export interface ProductSection {
  title: string;
  data: CampaignProduct[];
}

/** A row of a screen. A product lane is a row for each campaign, with the campaign's own fields. */
export interface EditorialContainer extends Partial<CampaignWidgetData> {
  editorialId: string;
  containerType: string;
  campaignsWidgetData: CampaignWidgetData[];
  categoryId?: string;
  /** Its place among the rows of the same type. */
  containerTypeIndex?: number;
}

export interface EditorialGroupsData {
  containers: EditorialContainer[];
  /** By campaign. */
  campaignsScreenData: Record<string, CampaignScreenData>;
  /** The schedule is the one for newcomers. */
  isNewUserScheduleView: boolean;
}

export interface CategorySchedulesData extends EditorialGroupsData {
  categoryContainers: Record<string, EditorialContainer[]>;
}

export interface ParsedSchedule {
  editorialGroupsData: EditorialGroupsData;
  /** The campaigns that are marked hidden. */
  hiddenCampaignsMap: Record<string, true>;
}
