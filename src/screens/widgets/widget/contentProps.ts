import type { ReactNode } from 'react';
import type { CampaignScreenData } from '@/catalog/editorials/editorialRecords';
import { useRouteParams } from '@/navigation/useRouteParams';
import { type ProductPressHandler, useProductImpressions } from '@/screens/product';

/** What the sheet gives to the content of every campaign. */
export interface SheetFrame {
  campaignId: string;
  containerType?: string;
  /** The campaign's products are being ranked; placeholders stand in for them. */
  isLoading?: boolean;
  onPress: ProductPressHandler;
  onBottomSheetClose: () => void;
  onGoBack: () => void;
  onCartButtonPress: () => void;
  headerLeftButton: ReactNode;
}

export type ContentProps = SheetFrame & Partial<CampaignScreenData>;

/** The props of `FlatListModalWrapper` that every campaign's content passes on. */
export const frameOf = (frame: SheetFrame) => ({
  fullScreen: true,
  onClose: frame.onBottomSheetClose,
  onGoBack: frame.onGoBack,
  onCartButtonPress: frame.onCartButtonPress,
  headerLeftButton: frame.headerLeftButton,
});

/** The list props that report the cards in view, without waiting for a scroll. */
export function useContentImpressions({ campaignId, title, containerType }: ContentProps) {
  const { viewabilityConfig, onViewableItemsChanged } = useProductImpressions({
    campaignId,
    title,
    containerType,
    waitForInteraction: false,
  });
  return { viewabilityConfig, onViewableItemsChanged };
}

/** Where the campaign was pressed; undefined when a link opened the sheet. */
export const useCampaignTrackerArgs = () => useRouteParams<'WidgetScreen'>().campaignTrackerArgs;
