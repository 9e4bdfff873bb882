import { useEffect } from 'react';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import { WidgetTypes, isSwimlane } from '@/catalog/editorials/widgetTypes';
import { LOG } from '@/state/log/logger';
import { BannerWidgetContent } from './BannerWidgetContent';
import { CollectionContent } from './CollectionContent';
import type { ContentProps, SheetFrame } from './contentProps';
import { EggBannerContent } from './EggBannerContent';
import { RecipeWidgetContent } from './recipe/RecipeWidgetContent';
import { SmartBasketContent } from './SmartBasketContent';
import { SwimlaneContent } from './SwimlaneContent';

/** The content that a campaign's widget type asks for. */
export function CampaignContent({
  campaign,
  ...frame
}: SheetFrame & { campaign?: CampaignScreenData }) {
  const content = { ...campaign, ...frame };
  switch (frame.containerType) {
    case WidgetTypes.X_LARGE_EGG_BANNER:
      return <EggBannerContent {...content} />;
    case WidgetTypes.SMART_BASKETS:
      return <SmartBasketContent {...content} />;
    case WidgetTypes.SMALL_BANNER:
    case WidgetTypes.DEEPLINK:
      return <SwimlaneContent {...content} />;
    case WidgetTypes.LARGE_BANNER:
    case WidgetTypes.LARGE_BANNER_1:
    case WidgetTypes.LARGE_BANNER_2:
      return <BannerWidgetContent {...content} />;
    case WidgetTypes.COLLECTION:
      return <CollectionContent {...content} />;
    case WidgetTypes.RECIPES:
      return <RecipeWidgetContent {...content} />;
    default:
      return <ProductLaneContent {...content} />;
  }
}

/** Also the fallback for unknown types. A lane has no tags, and is not ranked again on a press. */
function ProductLaneContent({
  isLoading: _isLoading,
  promoCode: _promoCode,
  savings: _savings,
  minimumOrderValue: _minimumOrderValue,
  ...content
}: ContentProps) {
  const { containerType } = content;
  useEffect(() => {
    if (isSwimlane(containerType ?? '')) return;
    LOG.warn(`Selected widget is not one of containerTypes: ${containerType}`);
  });
  return <SwimlaneContent {...content} />;
}
