/*
 * Wraps a modal whose visibility and follow-up both belong to the owner, adding the texts and the
 * tracking. The close button is disabled and background presses are ignored, which leaves the
 * validate button as the offered way on.
 */
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { GeneralButton, SimpleModal } from '@/ui';
import { Styles, Typography } from '@/ui/theme';

interface InvalidHubModalContainerProps {
  open: boolean;
  onPress: () => void;
  /** Called after every dismissal, and once when the dialog mounts closed. */
  onClose?: () => void;
}

/** Asks the customer to check a delivery address that no hub serves. */
export function InvalidHubModalContainer({
  open,
  onPress,
  onClose,
}: InvalidHubModalContainerProps) {
  const t = useText();
  // The cart correction notice tracks the same two events, so the event name alone does not tell
  // the two dialogs apart.
  useOnFocus(() => AnalyticsService.trackRevalidateAddressAlertViewed(), open);
  return (
    <SimpleModal
      open={open}
      title={t('Confirm Location')}
      subtitle={t('We’re sorry but we kindly ask you to validate your address.')}
      subtitleStyle={[Typography.body3, Styles.centerText]}
      disableCloseButton
      ignoreBackgroundPress
      rightButton={
        <GeneralButton
          label={t('Validate delivery address')}
          onPress={() => {
            // Does not close the modal by itself; the owner must set open to false.
            onPress();
            AnalyticsService.trackRevalidateAddressAlertClicked();
          }}
        />
      }
      onClose={onClose}
    />
  );
}
