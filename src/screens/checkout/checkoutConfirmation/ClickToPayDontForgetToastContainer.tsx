import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { selectChosenPaymentMethod } from '@/checkout/payments/paymentMethodList';
import { PaymentMethodType } from '@/checkout/state/checkoutRecords';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { Toast } from '@/ui';
import { Colors, vp } from '@/ui/theme';

export function ClickToPayDontForgetToastContainer() {
  const t = useText();
  const type = useAppSelector((state) => selectChosenPaymentMethod(state)?.type);
  const [isDismissed, setIsDismissed] = useState(false);
  return (
    <Toast
      kind="info"
      visible={!isDismissed && type === PaymentMethodType.CLICK_TO_PAY}
      text={t(
        "After confirming the order, don't forget to finalize the payment with Click to Pay!",
      )}
      iconColor={Colors.supportPrimary400}
      shouldShowX
      handleClose={() => setIsDismissed(true)}
      containerStyle={styles.toast}
    />
  );
}

const styles = StyleSheet.create({
  toast: { marginTop: vp(4) },
});
