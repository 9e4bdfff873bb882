import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { isWidgetClickable } from '@/catalog/editorials/widgetTypes';
import { useText } from '@/i18n/useText';
import { BannerLargeImage, BannerSmall, Touchable } from '@/ui';
import { WINDOW_WIDTH } from '@/ui/theme';
import type { CampaignPressHandler } from './campaignEvents';
import { RecipeWidget } from './RecipeWidget';
import { SmartBasketContainer } from './SmartBasket';

export const ITEM_WIDTH = WINDOW_WIDTH - 44;
export const LARGE_BANNER_MULTIPLE_WIDTH = WINDOW_WIDTH * 0.75;
export const ITEM_MARGIN_RIGHT = 9;

interface CampaignCardProps {
  item: CampaignWidgetData;
  /** An unknown shape is rendered as a large banner. */
  shape?: string;
  adCampaignTagLabel?: string;
  showNextItemPreview?: boolean;
}

interface CampaignItemProps extends CampaignCardProps {
  onPress?: CampaignPressHandler;
  index?: number;
  containerIndex?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One pressable campaign, in the card that matches its row's shape. */
export const CampaignItem = memo(function CampaignItem({
  onPress,
  index,
  containerIndex,
  containerStyle,
  ...card
}: CampaignItemProps) {
  const { item } = card;
  // Where the title is part of the picture, the card has no text to be named by.
  const hasVisibleTitle = Boolean(item.displayTitle) && card.shape !== 'banner-narrow';
  return (
    <Touchable
      accessibilityLabel={hasVisibleTitle ? undefined : item.title}
      activeOpacity={0.6}
      disabled={!onPress || !isWidgetClickable(item)}
      onPress={() => onPress?.(item.id, index, containerIndex)}
      style={[styles.item, containerStyle]}
    >
      <CampaignCard {...card} />
    </Touchable>
  );
});

function CampaignCard({ item, shape, adCampaignTagLabel, showNextItemPreview }: CampaignCardProps) {
  const t = useText();
  const { displayTitle: title, subtitle, titleColor, widgetColor, source, badge } = item;
  const common = { titleColor, adCampaignTagLabel: item.adTag ? adCampaignTagLabel : undefined };
  const banner = { ...common, title, subtitle, source, badge };
  switch (shape) {
    case 'recipes': {
      const ingredients = t('Ingredients');
      const altSubtitle = `${item.products.length} ${ingredients}`;
      return <RecipeWidget {...banner} subtitle={altSubtitle} widgetColor={widgetColor} />;
    }
    case 'banner-small':
    case 'banner-narrow':
      return <BannerSmall {...banner} shape={shape} />;
    case 'smart-baskets':
      return (
        <SmartBasketContainer
          {...common}
          headTitle={title}
          subTitle={subtitle}
          data={item.products}
          backgroundColor={widgetColor}
        />
      );
    default:
      return <BannerLargeImage {...banner} isSwimlane={showNextItemPreview} />;
  }
}

const styles = StyleSheet.create({
  item: { alignItems: 'center', justifyContent: 'center', marginRight: ITEM_MARGIN_RIGHT },
});
