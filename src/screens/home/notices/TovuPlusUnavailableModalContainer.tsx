import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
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
  const t = useText();
  useOnFocus(() => AnalyticsService.trackSuperTovuUnavailableAlertViewed(), open);
  return (
    <HubChangeModal
      open={open}
      title={t("SuperTovu still hasn't arrived at the address you chose")}
      subtitle={t('But you can still place your order and receive it quickly!')}
      buttonLabel={t('I understood')}
      onPress={() => {
        onPress();
        AnalyticsService.trackSuperTovuUnavailableAlertClicked();
      }}
      onClose={onClose}
    />
  );
}
