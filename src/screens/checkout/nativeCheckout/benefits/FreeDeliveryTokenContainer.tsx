import { addFreeDeliveryToken, removeFreeDeliveryToken } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutAvailableFreeDeliveryTokens,
  selectCheckoutIfFreeDeliveryTokenCanChange,
  selectCheckoutIsFreeDeliveryTokenUsed,
} from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { ToggleSectionRow } from '@/ui';
import { useIsAnyInFlight } from '../../checkoutHooks';
import { blockingStatuses } from './blockingStatuses';
import { useBenefitSwitch } from './useBenefitSwitch';

const status = CheckoutStatuses.UPDATING_FREE_DELIVERY_TOKEN;

export function FreeDeliveryTokenContainer() {
  const t = useText();
  const tokens = useAppSelector(selectCheckoutAvailableFreeDeliveryTokens);
  const isUsed = useAppSelector(selectCheckoutIsFreeDeliveryTokenUsed);
  const canChange = useAppSelector(selectCheckoutIfFreeDeliveryTokenCanChange);
  const isBlocked = useIsAnyInFlight(blockingStatuses.freeDelivery);
  const toggle = useBenefitSwitch({
    choice: 'usesFreeDelivery',
    isUsed: Boolean(isUsed),
    change: (isOn) => (isOn ? addFreeDeliveryToken : removeFreeDeliveryToken)({ status }),
  });
  return (
    <ToggleSectionRow
      {...toggle}
      title={t('Use Free Delivery')}
      subtitle={`${tokens ?? 0} ${t('available')}`}
      icon="delivery-small"
      hideSeparator
      disabled={isBlocked || !canChange}
    />
  );
}
