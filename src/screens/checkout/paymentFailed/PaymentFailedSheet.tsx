import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useThrottled } from '@/lib/useThrottled';
import { useOnFocus } from '@/navigation/useOnFocus';
import { Sheet } from '@/ui';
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
    <Sheet title={t('Payment Failed')} hideHandle onClose={tryAgain}>
      <PaymentFailed {...view} onTryAgainPress={tryAgain} />
    </Sheet>
  );
}
