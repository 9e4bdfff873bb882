import { useIntl } from 'react-intl';
import { LoaderModal } from '@/ui';
import { useIsWaitingForConfirmation } from '../status/clickToPay';

/** Blocks the screen while a Click to Pay payment awaits its confirmation. */
export function ProcessingPaymentLoader({ orderId }: { orderId: string }) {
  const { formatMessage } = useIntl();
  return (
    <LoaderModal
      visible={useIsWaitingForConfirmation(orderId)}
      title={formatMessage({ id: '+prfi8', defaultMessage: 'Processing payment...' })}
      subtitle={formatMessage({ id: 'KpiW7a', defaultMessage: 'Wait a minute.' })}
    />
  );
}
