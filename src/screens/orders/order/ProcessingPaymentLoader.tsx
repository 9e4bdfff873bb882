import { useText } from '@/i18n/useText';
import { LoaderModal } from '@/ui';
import { useIsWaitingForConfirmation } from '../status/clickToPay';

/** Blocks the screen while a Click to Pay payment awaits its confirmation. */
export function ProcessingPaymentLoader({ orderId }: { orderId: string }) {
  const t = useText();
  return (
    <LoaderModal
      visible={useIsWaitingForConfirmation(orderId)}
      title={t('Processing payment...')}
      subtitle={t('Wait a minute.')}
    />
  );
}
