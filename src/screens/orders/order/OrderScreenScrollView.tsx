import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrderState, isTerminalState } from '@/api/parsers/orders/orderState';
import { useText } from '@/i18n/useText';
import { type ActiveOrder, CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import { useReplacedFocus } from '@/platform/browser/useReplacedFocus';
import { useScreenFocusedAndroidBackPress } from '@/platform/navigation/useAndroidBackPress';
import { RefreshControl } from '@/platform/scrolling/RefreshControl';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Toast } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { OutdatedNotice } from '../status/OutdatedNotice';
import type { PixQrCode } from '../status/paymentRecords';
import { OrderEarnedPoints } from '../summary/OrderEarnedPoints';
import { OrderTotalContainer } from '../summary/OrderTotalContainer';
import { DeeplinkCampaignSwimlane } from './DeeplinkCampaignSwimlane';
import { OrderButtons, type OrderButtonsProps } from './OrderButtons';
import { OrderEta } from './OrderEta';
import { OrderHeader } from './OrderHeader';
import { OrderScheduledEta } from './OrderScheduledEta';
import { PixQRPayment } from './pix/PixQRPayment';
import { usePixView } from './pix/usePixView';
import { PostOrderSurveyWidget, useTrackSurveyViewed } from './PostOrderSurveyWidget';
import { OrderStatusesContainer } from './progress/OrderStatusesContainer';
import { OrderDeliveryAddress } from './summary/OrderDeliveryAddress';
import { OrderHeading } from './summary/OrderHeading';
import { OrderProducts } from './summary/OrderProducts';

interface OrderScreenScrollViewProps extends Omit<
  OrderButtonsProps,
  'onPayViaPix' | 'payViaPixRef'
> {
  onBackPress: () => void;
  title: string;
  deliveryAddressLabel: string;
  /** Empty while the details are being loaded. */
  orderData: Partial<ActiveOrder>;
  etaValue?: string;
  orderCreatedAt?: string;
  orderStatus: OrderState;
  orderStatusLabel: string;
  orderStatusDescription?: string;
  isPending: boolean;
  /** The rider is still to be paid, by card. */
  isPaidAtDelivery: boolean;
  /** Whether the last request for the status failed. */
  isOutdated: boolean;
  pixQrData?: PixQrCode;
  isRefreshingOrder: boolean;
  refreshOrderData: () => void;
}

const SPINNER_COLORS = [Colors.accentSecondary300];

/** The order, or in its place the PIX code that pays it. */
export function OrderScreenScrollView(props: OrderScreenScrollViewProps) {
  const { orderData, pixQrData, isOutdated, onBackPress, isRefreshingOrder, refreshOrderData } =
    props;
  const { bottom } = useSafeAreaInsets();
  const pix = usePixView(pixQrData);
  const shownPixData = pix.isOpen ? pixQrData : undefined;
  useScreenFocusedAndroidBackPress(shownPixData ? pix.close : onBackPress);
  const scrollView = useRef<ScrollViewInstance>(null);
  // A payment closes the code, and takes the button away that had opened it.
  const nextFocus = useReplacedFocus(scrollView, shownPixData ? 'code' : props.shouldShowPix);
  useTrackSurveyViewed({ isCovered: Boolean(shownPixData) });

  return (
    <>
      <ScrollView
        ref={scrollView}
        contentContainerStyle={{ paddingBottom: bottom + vp(24) }}
        showsVerticalScrollIndicator={false}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshingOrder}
            onRefresh={refreshOrderData}
            tintColor={Colors.accentSecondary300}
            colors={SPINNER_COLORS}
          />
        }
      >
        {shownPixData ? (
          <PixQRPayment
            titleRef={nextFocus}
            qrCode={shownPixData.code ?? ''}
            totalAmount={orderData.orderTotal?.cashPaymentAmount ?? ''}
            leftMinutesToPay={pix.minutesLeft}
            onBackPress={pix.close}
          />
        ) : (
          <OrderContent {...props} payViaPixRef={nextFocus} onPayViaPix={pix.open} />
        )}
      </ScrollView>
      {!shownPixData && <OutdatedNotice isOutdated={isOutdated} bottom={bottom + vp(16)} />}
    </>
  );
}

function OrderContent({
  title,
  deliveryAddressLabel,
  orderData,
  etaValue,
  orderCreatedAt,
  orderStatus,
  orderStatusLabel,
  orderStatusDescription,
  isPending,
  isPaidAtDelivery,
  onBackPress,
  payViaPixRef: nextFocus,
  ...buttons
}: OrderScreenScrollViewProps & OrderButtonsProps) {
  const t = useText();
  const isPlusEnabled = useAppSelector(selectIsTovuPlusModeSelected);
  const { deliveryType, earnedPoints } = orderData;
  const isInProgress = !isTerminalState(orderStatus);
  return (
    <>
      <OrderHeader
        titleRef={buttons.shouldShowPix ? undefined : nextFocus}
        title={title}
        onBackPress={onBackPress}
      />
      {!!etaValue && deliveryType === CurrentDeliveryModes.INSTANT && isInProgress && (
        <OrderEta eta={etaValue} />
      )}
      {deliveryType === CurrentDeliveryModes.SCHEDULED && (
        <OrderScheduledEta
          beginSlot={orderData.slotBeginDate}
          endSlot={orderData.slotEndDate}
          isPlusEnabled={isPlusEnabled}
        />
      )}
      <OrderStatusesContainer
        orderStatus={orderStatus}
        deliveryType={deliveryType}
        isPending={isPending}
        orderStatusLabel={orderStatusLabel}
        orderStatusSubLabel={orderStatusDescription}
      />
      <Toast
        kind="info"
        visible={isPaidAtDelivery && isInProgress}
        text={t('This order needs to be paid for at delivery. Please have your card available.')}
        style={styles.notice}
      />
      <OrderButtons {...buttons} payViaPixRef={nextFocus} />
      <DeeplinkCampaignSwimlane />
      <PostOrderSurveyWidget />
      {!!orderData.orderId && (
        <View style={styles.order}>
          <OrderHeading orderId={orderData.orderId} createdAt={orderCreatedAt} />
          {orderStatus === OrderState.Delivered && earnedPoints !== undefined && (
            <OrderEarnedPoints earnedPoints={earnedPoints} />
          )}
          <OrderProducts products={orderData.products} currencyCode={orderData.currencyCode} />
          <OrderDeliveryAddress
            deliveryAddressLabel={deliveryAddressLabel}
            address={orderData.shippingAddress?.address}
            apartmentNumber={orderData.apartmentNumber}
            riderNote={orderData.riderNotes}
          />
          <OrderTotalContainer orderTotal={orderData.orderTotal} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  notice: { marginBottom: vp(24), paddingHorizontal: vp(20) },
  order: { marginTop: vp(20), paddingHorizontal: vp(20) },
});
