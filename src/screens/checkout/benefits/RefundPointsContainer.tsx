import { useIntl } from 'react-intl';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { applyRefundWallet, removeRefundWallet } from '@/checkout/order/orderModifiers';
import {
  selectCheckoutRefundWalletBalance,
  selectCheckoutRefundWalletPayment,
} from '@/checkout/state/checkoutSelectors';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { ToggleSectionRow } from '@/ui';
import { useIsAnyInFlight } from '../checkoutHooks';
import { useMoneyText } from '../useMoneyText';
import { blockingStatuses } from './blockingStatuses';
import { formatShare } from './formatShare';

const status = CheckoutStatuses.UPDATING_REFUND_POINTS_USED;

/** Pays with the credit of the refund wallet. */
export function RefundPointsContainer() {
  const intl = useIntl();
  const dispatch = useAppDispatch();
  const money = useMoneyText();
  const balance = useAppSelector(selectCheckoutRefundWalletBalance);
  const payment = useAppSelector(selectCheckoutRefundWalletPayment);
  const isUpdating = useIsAnyInFlight([status]);
  const isBlocked = useIsAnyInFlight(blockingStatuses.wallet);
  const isUsed = isNonZeroValue(payment);
  return (
    <ToggleSectionRow
      testID="refund-wallet"
      title={intl.formatMessage({ id: 'M89lVV', defaultMessage: 'Use Wallet' })}
      subtitle={formatShare(intl, isUsed ? money(payment) : 0, money(balance))}
      icon="payment-method"
      hideSeparator
      toggleEnabled={isUsed}
      loading={isUpdating}
      disabled={isBlocked}
      onToggleChange={(isOn) =>
        void dispatch((isOn ? applyRefundWallet : removeRefundWallet)({ status }))
      }
    />
  );
}
