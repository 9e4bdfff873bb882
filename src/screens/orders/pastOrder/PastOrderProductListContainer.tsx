import type { ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import emptyOrderProductPlaceholder from '@/assets/images/emptyOrderProductPlaceholder.png';
import { getProductFromInventory, useInventoryLookupFn } from '@/catalog/inventory';
import { selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import {
  LocalizedProductCardContainer,
  type ProductPressHandler,
  useProductImpressions,
} from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { LAYOUTS } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { historyMessages } from '../historyMessages';
import {
  type PastOrderProductLine,
  type ReorderNotice,
  lineKeyOf,
  toPastOrderLines,
} from './pastOrderLines';

interface LineActions {
  onProductPress: ProductPressHandler;
  setNotice: (notice?: ReorderNotice) => void;
}

interface PastOrderProductListContainerProps extends LineActions {
  order: HistoricalOrder;
  header: ReactElement;
  footer: ReactElement;
}

export function PastOrderProductListContainer({
  order: { products, currencyCode },
  header,
  footer,
  ...actions
}: PastOrderProductListContainerProps) {
  const t = useText();
  const lookUp = useInventoryLookupFn();
  const { viewabilityConfig, onViewableItemsChanged } = useProductImpressions({
    waitForInteraction: false,
  });
  const missingName = t(historyMessages.missingProduct);
  return (
    <FlatList
      data={toPastOrderLines(products, { lookUp, currencyCode, missingName })}
      keyExtractor={lineKeyOf}
      renderItem={({ item }) => <CartProductItem line={item} {...actions} />}
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[Styles.paddingHorizontal16, ScreenStyles.tabBarBottomScreenPadding]}
    />
  );
}

function CartProductItem({
  line,
  onProductPress,
  setNotice,
}: LineActions & { line: PastOrderProductLine }) {
  const { sku, unitPrice, purchasedCount, displayAmount } = line;
  const isFree = unitPrice === 0;
  const isStockKnown = useAppSelector(selectIsInventoryLoaded);
  return (
    <LocalizedProductCardContainer
      productData={line}
      productImageUrl={line.imageUrl || emptyOrderProductPlaceholder}
      layout={LAYOUTS.HORIZONTAL}
      locationAttributes={line.locationAttributes}
      isRemoveButtonHidden
      showFreeTag={isFree}
      price={isFree ? `${purchasedCount} x` : `${purchasedCount} x ${displayAmount ?? ''}`}
      {...(!isStockKnown && { isUnavailable: false, isOutOfStock: false })}
      onPress={onProductPress}
      onAddToCart={() => {
        const hasPriceChanged = getProductFromInventory(sku)?.amount !== unitPrice;
        setNotice(hasPriceChanged ? 'priceChanged' : undefined);
      }}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { marginVertical: vp(6) } });
