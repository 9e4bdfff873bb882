import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { selectDeliveryTimeSlot, selectDeliveryType } from '@/checkout/state/checkoutSelectors';
import { selectCheckoutOrderRequiresPayment } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import { CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import { useToday } from '@/platform/device/useToday';
import { useAppSelector } from '@/state/access';
import { vp } from '@/ui/theme';
import { CheckoutDeliveryAddressSelection } from '../delivery/CheckoutDeliveryAddressSelection';
import { getFormattedScheduledEtaTitle } from '../delivery/getFormattedScheduledEtaTitle';
import { useEtaText } from '../delivery/useEtaText';
import { CheckoutPaymentMethodSelection } from '../payment/CheckoutPaymentMethodSelection';
import { CheckoutConfirmationDetailsDiscountsContainer } from './CheckoutConfirmationDetailsDiscountsContainer';
import { ClickToPayDontForgetToastContainer } from './ClickToPayDontForgetToastContainer';
import { RowDivider } from './RowDivider';
import { ScheduledDeliveryEtaSelection } from './ScheduledDeliveryEtaSelection';

/** Where the order goes, when it arrives and how it is paid. */
export function ConfirmationDetails() {
  const t = useText();
  const intl = useIntl();
  const today = useToday();
  const isScheduled = useAppSelector(selectDeliveryType) === CurrentDeliveryModes.SCHEDULED;
  const slot = useAppSelector(selectDeliveryTimeSlot);
  const requiresPayment = useAppSelector(selectCheckoutOrderRequiresPayment);
  const etaText = useEtaText();
  const slotText = getFormattedScheduledEtaTitle({
    beginSlot: slot?.slotStart,
    endSlot: slot?.slotEnd,
    intl,
    today,
  });
  const plain = { hideChevron: true, hideSeparator: true, containerStyle: styles.compact };
  return (
    <View style={styles.details}>
      <CheckoutDeliveryAddressSelection {...plain} heading="" />
      <RowDivider />
      <ScheduledDeliveryEtaSelection
        {...plain}
        text={isScheduled ? slotText : `${t('In minutes')} • ${etaText}`}
      />
      <RowDivider />
      {requiresPayment && (
        <>
          <CheckoutPaymentMethodSelection {...plain} hideCvvInput />
          <ClickToPayDontForgetToastContainer />
          <RowDivider />
        </>
      )}
      <CheckoutConfirmationDetailsDiscountsContainer containerStyle={styles.compact} />
      <RowDivider />
    </View>
  );
}

const styles = StyleSheet.create({
  details: { marginTop: vp(16), paddingHorizontal: vp(8) },
  compact: { minHeight: 0, marginVertical: 0 },
});
