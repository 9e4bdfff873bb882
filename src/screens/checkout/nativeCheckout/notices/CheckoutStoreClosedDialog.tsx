import { selectCheckoutIsStoreClosed } from '@/checkout/state/derivedSelectors';
import { useText } from '@/i18n/useText';
import useNavigateToHomeScreen from '@/navigation/useNavigateToHomeScreen';
import { useAppSelector } from '@/state/access';
import { useIsScheduledDeliveryEnabledForCoreOrPlus } from '@/state/hub/deliveryModes';
import { Icon, SimpleModal } from '@/ui';
import { vp } from '@/ui/theme';

export function CheckoutStoreClosedDialog() {
  const t = useText();
  const navigateToHomeScreen = useNavigateToHomeScreen();
  const isClosed = useAppSelector(selectCheckoutIsStoreClosed);
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  return (
    <SimpleModal
      open={isClosed && !canSchedule}
      title={t('Store is Closed')}
      subtitle={t('Thank you, but at the moment our store is closed. Please return later.')}
      icon={<Icon name="notification-store-closed" size={vp(56)} />}
      disableCloseButton
      ignoreBackgroundPress
      rightButton={{ label: 'Ok', onPress: () => navigateToHomeScreen() }}
    />
  );
}
