import { NetworkStatus } from '@apollo/client';
import { type Ref, useEffect, useEffectEvent, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { usePreviouslyPurchasedQuery } from '@/api/operations.generated';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { WidgetTypes } from '@/catalog/editorials/widgetTypes';
import { makeSelectProductsBySkus, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import { useText } from '@/i18n/useText';
import { runAfterInteractions } from '@/platform/navigation/interactions';
import {
  LaneRoom,
  ProductCardsSwimlane,
  type ProductLaneHandle,
  type ProductPressHandler,
  SwimlanePlaceholder,
} from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { formatPreviouslyPurchasedData } from './formatPreviouslyPurchasedData';

interface PreviouslyPurchasedSwimlaneContainerProps {
  ref?: Ref<ProductLaneHandle>;
  title?: string;
  onPressProduct?: ProductPressHandler;
  /** With fewer products than this, the lane is hidden. */
  hiddenWidgetItemNumberConstraint?: number;
  onLoadCompleted?: (products: InventoryProduct[]) => void;
  containerStyle?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /** Whether a skeleton hides the lane. */
  isCovered?: () => boolean;
}

/** The "Buy Again!" lane of a signed-in customer. */
export function PreviouslyPurchasedSwimlaneContainer({
  ref,
  title,
  onPressProduct,
  hiddenWidgetItemNumberConstraint = 0,
  onLoadCompleted,
  containerStyle,
  contentContainerStyle,
  isCovered,
}: PreviouslyPurchasedSwimlaneContainerProps) {
  const t = useText();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const { data, loading, error, networkStatus } = usePreviouslyPurchasedQuery({
    skip: !isLoggedIn || !isInventoryLoaded,
    fetchPolicy: 'no-cache',
  });
  useEffect(() => {
    if (error) LOG.warn('Error previouslyPurchasedSkusError', error);
  }, [error]);
  const reportLoaded = useEffectEvent(() => onLoadCompleted?.(formatPreviouslyPurchasedData(data)));
  useEffect(() => (data ? runAfterInteractions(() => reportLoaded()) : undefined), [data]);

  // The order is fixed by the response; prices and stock follow the store.
  const skus = formatPreviouslyPurchasedData(data).map(({ sku }) => sku);
  const [selectProductsBySkus] = useState(makeSelectProductsBySkus);
  const products = useAppSelector((state) => selectProductsBySkus(state, skus));

  // Pull to refresh keeps the cards on screen.
  const isLoading = loading && networkStatus !== NetworkStatus.refetch;
  const hasProducts = !error && products.length > 0;
  const hasEnough = hasProducts && products.length >= hiddenWidgetItemNumberConstraint;
  return (
    <LaneRoom isNeeded={isLoading || hasEnough} isCovered={isCovered} style={containerStyle}>
      {isLoading || !hasProducts ? (
        <SwimlanePlaceholder isBlank={!isLoading} />
      ) : (
        <ProductCardsSwimlane
          ref={ref}
          id={WidgetTypes.BUY_AGAIN}
          containerType={WidgetTypes.BUY_AGAIN}
          title={title ?? t('Buy Again!')}
          isExpandTextShown={false}
          data={products}
          onPressItem={onPressProduct}
          contentContainerStyle={contentContainerStyle}
          isCovered={isCovered}
        />
      )}
    </LaneRoom>
  );
}
