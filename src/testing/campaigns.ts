import type { CampaignWidgetData, EditorialContainer } from '@/catalog/editorials/editorialRecords';
import { product } from './products';

/** A campaign titled like its id, with one product unless a test says otherwise. */
export const campaign = (
  id: string,
  fields: Partial<CampaignWidgetData> = {},
): CampaignWidgetData => ({
  id,
  editorialId: 'row',
  containerType: 'LARGE_BANNER',
  metricsId: '',
  light: true,
  title: id,
  displayTitle: id,
  products: [product('milk')],
  ...fields,
});

/** A feed row whose `editorialId` and title are its widget type. */
export const feedRow = (
  containerType: string,
  campaigns: CampaignWidgetData[] = [],
): EditorialContainer => ({
  containerType,
  editorialId: containerType,
  title: containerType,
  campaignsWidgetData: campaigns.map((own) => ({
    ...own,
    containerType,
    editorialId: containerType,
  })),
});
