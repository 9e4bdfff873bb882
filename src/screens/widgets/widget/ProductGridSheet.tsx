import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { ProductCardItem, useKeptPlaces, WHOLE_SCREEN } from '@/screens/product';
import { FlatListModalWrapper, ProductCardPlaceholder } from '@/ui';
import { WINDOW_WIDTH, vp } from '@/ui/theme';
import { type ContentProps, frameOf, useContentImpressions } from './contentProps';
import { FooterText } from './parts/footerTexts';
import { useCampaignProducts } from './useCampaignProducts';

const COLUMNS = 3;
/** Lines a text up with the grid's first card. */
export const TEXT_INSET = vp(19);

interface ProductGridSheetProps {
  content: ContentProps;
  /** Stands above the grid, as wide as the window. */
  header: ReactNode;
  /** Replaces the campaign's own products. */
  products?: InventoryProduct[];
  /** Makes the sheet's header float over `header` until the list has scrolled this far. */
  transparentUntil?: number;
  firstRowStyle?: ViewStyle;
}

/** A campaign's products in three columns, between its own header and its disclaimer. */
export function ProductGridSheet({
  content,
  header,
  products,
  transparentUntil,
  firstRowStyle,
}: ProductGridSheetProps) {
  const { campaignId, title, footerLabel, isLoading, onPress } = content;
  const { data, subCategory } = useCampaignProducts(campaignId);
  const latest: InventoryProduct[] = products ?? data;
  const kept = useKeptPlaces(latest, WHOLE_SCREEN, () => Boolean(isLoading));
  const impressions = useContentImpressions(content);
  return (
    <FlatListModalWrapper
      {...frameOf(content)}
      {...impressions}
      headerTitle={title}
      isHeaderTransparent={transparentUntil !== undefined}
      headerAnimThreshold={transparentUntil}
      numColumns={COLUMNS}
      data={kept}
      sections={subCategory}
      extraData={isLoading}
      renderItem={({ item, index }) => (
        <View style={[styles.cell, index < COLUMNS && firstRowStyle]}>
          {isLoading ? (
            <ProductCardPlaceholder style={styles.card} />
          ) : (
            <ProductCardItem data={item} onPress={onPress} style={styles.card} />
          )}
        </View>
      )}
      ListHeaderComponent={<View style={styles.fullWidth}>{header}</View>}
      ListFooterComponent={
        <View style={[styles.fullWidth, styles.footer]}>
          <FooterText text={footerLabel} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  fullWidth: { width: WINDOW_WIDTH, alignSelf: 'center' },
  footer: { paddingHorizontal: TEXT_INSET },
  // The cell owns the spacing, so that a card takes exactly its placeholder's place.
  cell: { width: `${100 / COLUMNS}%`, alignItems: 'center', marginTop: vp(6), marginBottom: vp(3) },
  card: { marginTop: 0, marginBottom: 0, marginHorizontal: 0 },
});
