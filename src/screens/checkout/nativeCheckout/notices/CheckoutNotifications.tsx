import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { setCheckoutErrorNotification } from '@/checkout/state/checkoutActions';
import { selectCheckoutErrorNotification } from '@/checkout/state/checkoutSelectors';
import { selectCheckoutOrderInfoMessage } from '@/checkout/state/derivedSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { Toast, ToastIcon } from '@/ui';
import { vp } from '@/ui/theme';

export function CheckoutNotifications() {
  return (
    <View style={styles.overlay}>
      <CheckoutErrorNotification />
      <CheckoutInfoNotification />
    </View>
  );
}

function CheckoutErrorNotification() {
  const dispatch = useAppDispatch();
  const text = useAppSelector(selectCheckoutErrorNotification);
  return (
    <Toast
      kind="error"
      visible={Boolean(text)}
      text={text}
      iconName={ToastIcon.notificationAttention}
      shouldShowX
      handleClose={() => dispatch(setCheckoutErrorNotification(undefined))}
    />
  );
}

function CheckoutInfoNotification() {
  const text = useAppSelector(selectCheckoutOrderInfoMessage);
  const [dismissedText, setDismissedText] = useState<string>();
  // A text that went away and returns is shown again.
  if (dismissedText && dismissedText !== text) setDismissedText(undefined);
  return (
    <Toast
      kind="info"
      visible={Boolean(text) && !dismissedText}
      text={text}
      iconName={ToastIcon.pushNotifications}
      shouldShowX
      handleClose={() => setDismissedText(text)}
    />
  );
}

const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: vp(4),
    left: vp(16),
    right: vp(16),
    gap: vp(8),
    zIndex: 10,
    pointerEvents: 'box-none',
  },
});
