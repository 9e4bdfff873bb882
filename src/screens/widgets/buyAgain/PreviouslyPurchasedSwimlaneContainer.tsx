import { NetworkStatus } from '@apollo/client';
import { type Ref, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { usePreviouslyPurchasedLazyQuery } from '@/api/operations.generated';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { makeSelectProductsBySkus, selectIsInventoryLoaded } from '@/catalog/inventorySelectors';
import {
  ProductCardsSwimlane,
  type ProductLaneHandle,
  type ProductPressHandler,
  SwimlanePlaceholder,
} from '@/screens/product';
import { useAppSelector } from '@/state/access';
import { WidgetTypes } from '@/state/enums/enumerations';
import { LOG } from '@/state/log/logger';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { waitForInteractions } from '@/ui';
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
}: PreviouslyPurchasedSwimlaneContainerProps) {
  const { formatMessage } = useIntl();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const isInventoryLoaded = useAppSelector(selectIsInventoryLoaded);
  const [load, { data, loading, error, networkStatus }] = usePreviouslyPurchasedLazyQuery({
    fetchPolicy: 'no-cache',
    onCompleted: (result) =>
      void waitForInteractions().then(() =>
        onLoadCompleted?.(formatPreviouslyPurchasedData(result)),
      ),
    onError: (failure) => LOG.warn('Error previouslyPurchasedSkusError', failure),
  });
  useEffect(() => {
    if (isLoggedIn && isInventoryLoaded) void load();
  }, [isLoggedIn, isInventoryLoaded, load]);

  // The order is fixed by the response; prices and stock follow the store.
  const skus = formatPreviouslyPurchasedData(data).map(({ sku }) => sku);
  const [selectProductsBySkus] = useState(makeSelectProductsBySkus);
  const products = useAppSelector((state) => selectProductsBySkus(state, skus));

  // Pull to refresh keeps the cards on screen.
  if (loading && networkStatus !== NetworkStatus.refetch) return <SwimlanePlaceholder />;
  if (error || !isLoggedIn) return null;
  if (products.length === 0 || products.length < hiddenWidgetItemNumberConstraint) return null;
  return (
    <View style={containerStyle}>
      <ProductCardsSwimlane
        ref={ref}
        id={WidgetTypes.BUY_AGAIN}
        containerType={WidgetTypes.BUY_AGAIN}
        title={title ?? formatMessage({ id: 'Bo09H2', defaultMessage: 'Buy Again!' })}
        isExpandTextShown={false}
        data={products}
        onPressItem={onPressProduct}
        contentContainerStyle={contentContainerStyle}
      />
    </View>
  );
}
