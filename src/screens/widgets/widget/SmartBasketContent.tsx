import { StyleSheet, Text, View } from 'react-native';
import { bulkAddToCartThunk } from '@/cart/cartActions';
import type { Cart } from '@/cart/cartRecords';
import { useAppDispatch } from '@/state/access';
import { FlatListModalWrapper, LAYOUTS } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';
import { type ContentProps, frameOf, useContentImpressions } from './contentProps';
import { AddAllButton, type AddAllHandler } from './parts/AddAllButton';
import ExpandableFooterText from './parts/footerTexts';
import { ProductRow } from './parts/ProductRow';
import { useCampaignProducts } from './useCampaignProducts';

/** The sheet of a ready-made basket, whose button adds one unit of each product. */
export function SmartBasketContent(content: ContentProps) {
  const { title, displayTitle, titleColor, headerTitle, footerLabel, isLoading } = content;
  const dispatch = useAppDispatch();
  const { data } = useCampaignProducts(content.campaignId);
  const impressions = useContentImpressions(content);

  const addOneOfEach: AddAllHandler = (offers, meta) => {
    const bulkItems: Cart = {};
    for (const { product, addableUnits, location } of offers) {
      if (addableUnits > 0) bulkItems[product.sku] = [location];
    }
    dispatch(bulkAddToCartThunk({ bulkItems, meta }));
  };

  return (
    <FlatListModalWrapper
      {...frameOf(content)}
      {...impressions}
      backgroundColor={content.widgetColor || Colors.highlightPrimary200}
      headerTitle={title}
      removeDefaultPadding
      productCardLayout={LAYOUTS.HORIZONTAL}
      data={data}
      extraData={isLoading}
      renderItem={({ item }) => (
        <ProductRow product={item} isLoading={isLoading} onPress={content.onPress} />
      )}
      ListHeaderComponent={
        <View style={styles.texts}>
          <Text
            role="heading"
            numberOfLines={2}
            style={[styles.title, { color: titleColor || Colors.accentSecondary300 }]}
          >
            {displayTitle}
          </Text>
          <ExpandableFooterText text={headerTitle} color={titleColor} />
        </View>
      }
      ListFooterComponent={
        <View style={styles.texts}>
          <ExpandableFooterText text={footerLabel} />
        </View>
      }
      renderFooter={() => <AddAllButton products={data} onAddAll={addOneOfEach} />}
    />
  );
}

const styles = StyleSheet.create({
  texts: { marginTop: vp(15), paddingHorizontal: vp(24) },
  title: { ...Typography.hero1, marginBottom: vp(8) },
});
