import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { displayChatService } from '@/analytics/chatService';
import type { CardProduct, LocationAttributes } from '@/api/parsers/products/productRecords';
import { getProductFromInventory } from '@/catalog/inventory';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { setOrder } from '@/orders/rating/orderRatingSlice';
import { useAppDispatch } from '@/state/access';
import { PageHeader, Screen, Toast, ToastIcon } from '@/ui';
import { Styles, vp } from '@/ui/theme';
import { OrderTotalContainer } from '../summary/OrderTotalContainer';
import { useCloseAtSignOut } from '../useCloseAtSignOut';
import { OrderDetailContainer } from './OrderDetailContainer';
import type { ReorderNotice } from './pastOrderLines';
import { PastOrderProductListContainer } from './PastOrderProductListContainer';

/** A delivered or cancelled order, from which the customer can order again. */
export function PastOrderScreen() {
  const { historicalOrder: order } = useRouteParams<'PastOrderScreen'>();
  const t = useText();
  const { navigate } = useNavigation();
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const [notice, setNotice] = useState<ReorderNotice>();
  const notices: Record<ReorderNotice, string> = {
    priceChanged: t('The price has changed since that order. Please check your cart.'),
    unavailable: t("None of the items you've selected are currently available"),
    limitReached: t('Your cart already has as many of these items as you can order'),
  };
  const close = useCloseSheet();
  useCloseAtSignOut();

  const rate = () => {
    dispatch(setOrder(order));
    navigate('OrderRatingStackNavigator', { returnRatingTo: 'PastOrderScreen' });
  };
  const openSupport = () => {
    void displayChatService();
    AnalyticsService.trackCustomerSupportClicked({
      'Order Date & Time': order.createdDateTime,
      'Order ID': order.orderId,
      'Order Rating': order.rating.rating ?? null,
      'Order Status': order.status,
    });
  };
  const openProduct = (line: CardProduct, location: LocationAttributes) => {
    const { sku, quantity = 0 } = line;
    AnalyticsService.trackProductTileClicked(
      { 'Number of SKUs': quantity, 'Number of SKUs Out of Stock': quantity ? 0 : 1 },
      [sku],
      [location],
    );
    const product = { ...line, amount: getProductFromInventory(sku)?.amount ?? 0 };
    navigate('ProductDetailsStack', {
      screen: 'ProductDetailsScreen',
      params: { product, location },
    });
  };

  return (
    <Screen testID="past-order-screen" style={{ paddingTop: top }}>
      <PageHeader title={t('Order details')} onBackPress={close} />
      <Toast
        kind="warning"
        visible={notice !== undefined}
        text={notice && notices[notice]}
        iconName={ToastIcon.notificationAttention}
        shouldShowX
        handleClose={() => setNotice(undefined)}
        style={styles.notice}
      />
      <PastOrderProductListContainer
        order={order}
        onProductPress={openProduct}
        setNotice={setNotice}
        header={
          <OrderDetailContainer
            order={order}
            setNotice={setNotice}
            onRatePress={rate}
            onSupportPress={openSupport}
          />
        }
        footer={
          <View style={Styles.marginTop16}>
            <OrderTotalContainer orderTotal={order.orderTotal} />
          </View>
        }
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  notice: { paddingHorizontal: vp(16), paddingBottom: vp(8) },
});
