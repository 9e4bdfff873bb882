import { useIntl } from 'react-intl';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { applyRefundWallet, removeRefundWallet } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutRefundWalletBalance,
  selectCheckoutRefundWalletPayment,
} from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { ToggleSectionRow } from '@/ui';
import { useIsAnyInFlight } from '../../checkoutHooks';
import { formatShare } from '../../formatShare';
import { useMoneyText } from '../../useMoneyText';
import { blockingStatuses } from './blockingStatuses';
import { useBenefitSwitch } from './useBenefitSwitch';

const status = CheckoutStatuses.UPDATING_REFUND_POINTS_USED;

/** Pays with the credit of the refund wallet. */
export function RefundPointsContainer() {
  const t = useText();
  const intl = useIntl();
  const money = useMoneyText();
  const balance = useAppSelector(selectCheckoutRefundWalletBalance);
  const payment = useAppSelector(selectCheckoutRefundWalletPayment);
  const isBlocked = useIsAnyInFlight(blockingStatuses.wallet);
  const isUsed = isNonZeroValue(payment);
  const toggle = useBenefitSwitch({
    choice: 'usesWallet',
    isUsed,
    change: (isOn) => (isOn ? applyRefundWallet : removeRefundWallet)({ status }),
  });
  return (
    <ToggleSectionRow
      {...toggle}
      testID="refund-wallet"
      title={t('Use Wallet')}
      subtitle={formatShare(intl, isUsed ? money(payment) : 0, money(balance))}
      icon="payment-method"
      hideSeparator
      disabled={isBlocked}
    />
  );
}
