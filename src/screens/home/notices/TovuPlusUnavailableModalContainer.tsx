import { useIntl } from 'react-intl';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useOnFocus } from '@/navigation/useOnFocus';
import { HubChangeModal } from '@/screens/address/dialogs/HubChangeModal';

interface TovuPlusUnavailableModalContainerProps {
  open: boolean;
  onPress: () => void;
  onClose?: () => void;
}

/** Tells the customer that the plus assortment does not serve their new address. */
export function TovuPlusUnavailableModalContainer({
  open,
  onPress,
  onClose,
}: TovuPlusUnavailableModalContainerProps) {
  const { formatMessage } = useIntl();
  useOnFocus(() => AnalyticsService.trackSuperTovuUnavailableAlertViewed(), open);
  return (
    <HubChangeModal
      open={open}
      title={formatMessage({
        id: 'CPklQk',
        defaultMessage: "SuperTovu still hasn't arrived at the address you chose",
      })}
      subtitle={formatMessage({
        id: '3VRcDf',
        defaultMessage: 'But you can still place your order and receive it quickly!',
      })}
      buttonLabel={formatMessage({ id: 'DtL1VD', defaultMessage: 'I understood' })}
      onPress={() => {
        onPress();
        AnalyticsService.trackSuperTovuUnavailableAlertClicked();
      }}
      onClose={onClose}
    />
  );
}
