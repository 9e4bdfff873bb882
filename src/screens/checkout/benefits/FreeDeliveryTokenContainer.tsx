import { useIntl } from 'react-intl';
import { addFreeDeliveryToken, removeFreeDeliveryToken } from '@/checkout/order/orderModifiers';
import {
  selectCheckoutAvailableFreeDeliveryTokens,
  selectCheckoutIfFreeDeliveryTokenCanChange,
  selectCheckoutIsFreeDeliveryTokenUsed,
} from '@/checkout/state/checkoutSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { ToggleSectionRow } from '@/ui';
import { useIsAnyInFlight } from '../checkoutHooks';
import { blockingStatuses } from './blockingStatuses';

const status = CheckoutStatuses.UPDATING_FREE_DELIVERY_TOKEN;

export function FreeDeliveryTokenContainer() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const tokens = useAppSelector(selectCheckoutAvailableFreeDeliveryTokens);
  const isUsed = useAppSelector(selectCheckoutIsFreeDeliveryTokenUsed);
  const canChange = useAppSelector(selectCheckoutIfFreeDeliveryTokenCanChange);
  const isUpdating = useIsAnyInFlight([status]);
  const isBlocked = useIsAnyInFlight(blockingStatuses.freeDelivery);
  return (
    <ToggleSectionRow
      title={formatMessage({ id: 'aZLDid', defaultMessage: 'Use Free Delivery' })}
      subtitle={`${tokens ?? 0} ${formatMessage({ id: 'OOa4Sa', defaultMessage: 'available' })}`}
      icon="delivery-small"
      hideSeparator
      toggleEnabled={Boolean(isUsed)}
      loading={isUpdating}
      disabled={isBlocked || !canChange}
      onToggleChange={(isOn) =>
        void dispatch((isOn ? addFreeDeliveryToken : removeFreeDeliveryToken)({ status }))
      }
    />
  );
}
