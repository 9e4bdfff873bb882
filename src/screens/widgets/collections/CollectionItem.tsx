/*
 * Draws one collection as a pressable card: a round logo beside a title of at most two lines,
 * above a grid of four product pictures. Sizes come from the shared card styles, so the card
 * matches its skeleton, while the colours come from the campaign. A press hands the campaign's id,
 * its position and the lane's row to the handler.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CampaignWidgetData } from '@/catalog/editorials/editorialRecords';
import { NimboImage, Touchable } from '@/ui';
import { Colors, Styles, Typography } from '@/ui/theme';
import type { CampaignPressHandler } from '../campaigns/campaignEvents';
import { cardStyles, GRID_CELLS, LOGO_SIZE } from './collectionCard';

interface CollectionItemProps {
  item: CampaignWidgetData;
  onPress?: CampaignPressHandler;
  index: number;
  /**
   * The lane's row in the feed, passed back as the third argument of `onPress`.
   */
  containerIndex?: number;
}

/**
 * The handler gets the id and both indices as arguments, so one function can serve a whole lane.
 * That keeps `onPress` the same for the memo, which a closure made per card would defeat.
 */
export const CollectionItem = memo(function CollectionItem({
  item: { id, title, displayTitle, titleColor, widgetColor, logoSource, source, products },
  onPress,
  index,
  containerIndex,
}: CollectionItemProps) {
  return (
    <Touchable
      accessibilityLabel={title}
      activeOpacity={0.6}
      disabled={!onPress}
      onPress={() => onPress?.(id, index, containerIndex)}
      style={[cardStyles.card, { backgroundColor: widgetColor }]}
    >
      <View style={cardStyles.header}>
        <NimboImage source={logoSource ?? source} contentFit="cover" style={styles.logo} />
        <Text
          numberOfLines={2}
          style={[styles.title, { color: titleColor || Colors.supportPrimary300 }]}
        >
          {displayTitle}
        </Text>
      </View>
      <View style={cardStyles.grid}>
        {GRID_CELLS.map((cell) => {
          // Undefined when the collection has fewer than four products; the cell is still drawn,
          // so the grid keeps its two rows. Products after the fourth are not shown.
          const product = products[cell];
          return (
            <View key={product?.sku ?? cell} style={[cardStyles.cell, styles.cell]}>
              {product && (
                <NimboImage
                  source={{ uri: product.imageUrl }}
                  contentFit="contain"
                  style={Styles.flex1}
                />
              )}
            </View>
          );
        })}
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  logo: { width: LOGO_SIZE, height: LOGO_SIZE, borderRadius: LOGO_SIZE / 2 },
  title: { ...Typography.titleSmall2, flex: 1 },
  cell: { backgroundColor: Colors.backgroundPrimary50 },
});
