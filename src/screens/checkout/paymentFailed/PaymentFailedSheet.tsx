import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useThrottled } from '@/lib/useThrottled';
import { useOnFocus } from '@/navigation/useOnFocus';
import { FlatListModalWrapper } from '@/ui';
import { PaymentFailed, type PaymentFailedProps } from './PaymentFailed';

const DOUBLE_TAP_MS = 1000;

interface PaymentFailedSheetProps extends PaymentFailedProps {
  from: 'Checkout' | 'Order';
}

/** The frame of both failure sheets. Every way of dismissing it counts as "Try Again". */
export function PaymentFailedSheet({ from, onTryAgainPress, ...view }: PaymentFailedSheetProps) {
  const t = useText();
  useOnFocus(() => AnalyticsService.trackPaymentFailedBottomsheetViewed({ From: from }));
  const tryAgain = useThrottled(() => {
    AnalyticsService.trackTryAgainForPaymentFailedClicked();
    onTryAgainPress();
  }, DOUBLE_TAP_MS);

  return (
    <FlatListModalWrapper
      headerTitle={t('Payment Failed')}
      headerAnimThreshold={0}
      hideHandle
      withKeyboardAvoidingView
      removeDefaultPadding
      onClose={tryAgain}
      data={[<PaymentFailed key="failure" {...view} onTryAgainPress={tryAgain} />]}
    />
  );
}
