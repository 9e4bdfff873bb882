import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import type { InventoryProduct } from '@/api/parsers/products/productRecords';
import { selectCartTotalQuantity } from '@/cart/cartSelectors';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useRouteParams } from '@/navigation/useRouteParams';
import { trackCampaignView } from '@/screens/widgets';
import { useAppSelector } from '@/state/access';
import { selectCurrentAssortment } from '@/state/hub/hubSelectors';
import { generateTestID } from '@/ui';
import { Styles } from '@/ui/theme';
import { CartScreenModals } from '../order/CartScreenModals';
import { useCartScreenModals, useIsBackFromSignIn } from '../order/useCartScreenModals';
import { trackAndRequestOrder } from '../order/useContinueToCheckout';
import { recommendationsCampaign } from '../recommendationsCampaign';
import { useOpenCartProduct } from '../useOpenCartProduct';
import { CartRecommendedProductsContainer } from './CartRecommendedProductsContainer';

const NO_PRODUCTS: InventoryProduct[] = [];

/** The last offers between the cart and the checkout. */
export function CartRecommendedProductsScreen() {
  const navigation = useNavigation();
  const params = useRouteParams<'CartRecommendedProductsScreen'>();
  const { recommendedProducts = NO_PRODUCTS, recommendationsAlgorithmModel } = params;
  const campaignTrackerArgs = {
    ...params.campaignTrackerArgs,
    ...recommendationsCampaign(recommendationsAlgorithmModel),
  };
  const closeSheet = useCloseSheet();
  const order = useCartScreenModals(closeSheet);
  const isBackFromSignIn = useIsBackFromSignIn(params.redirectedFrom);
  const openProduct = useOpenCartProduct(campaignTrackerArgs);
  const continueToPayment = () =>
    trackAndRequestOrder(order.onCreateOrderRequest, campaignTrackerArgs);

  const isFocused = useIsFocused();
  const cartUnits = useAppSelector(selectCartTotalQuantity);
  // An effect event, because it rewrites the param that it reads.
  const trackView = useEffectEvent((products: InventoryProduct[], rowNumber: number) => {
    navigation.setParams({ campaignTrackerArgs });
    if (products.length > 0) trackCampaignView({ ...campaignTrackerArgs, products }, rowNumber);
  });
  useEffect(() => {
    if (isFocused) trackView(recommendedProducts, cartUnits);
  }, [isFocused, recommendedProducts, cartUnits]);

  const skipIfEmpty = useEffectEvent(() => {
    if (recommendedProducts.length === 0) continueToPayment();
  });
  useEffect(() => skipIfEmpty(), []);

  // Another cart must not be ordered unseen. But first the customer reads what the request has led to: an
  // error, or an address that replaces theirs and may itself have changed the assortment.
  const assortment = useAppSelector(selectCurrentAssortment);
  const [assortmentBefore] = useState(assortment);
  const isRead = !order.isCreating && !order.newAddress && !order.orderCreationErrorMessage;
  useOnFocus(closeSheet, isRead && assortment !== assortmentBefore);

  return (
    <View {...generateTestID('cart-recommended-products-screen')} style={Styles.flex1}>
      <CartRecommendedProductsContainer
        data={recommendedProducts}
        recommendationsAlgorithmModel={recommendationsAlgorithmModel}
        showLoading={order.createOrderLoading}
        isLocked={order.isCreating}
        onProductCardPress={openProduct}
        onContinueToCheckoutButtonPress={continueToPayment}
        onCartButtonPress={() => navigation.navigate('CartScreen', { campaignTrackerArgs })}
        onClose={closeSheet}
      />
      <CartScreenModals {...order} condition={isBackFromSignIn} />
    </View>
  );
}
