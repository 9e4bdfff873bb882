import { useIntl } from 'react-intl';
import { isNonZeroValue } from '@/api/parsers/orders/orderFields';
import { addPoints, removePoints } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectCheckoutUsedPoints } from '@/checkout/state/checkoutSelectors';
import {
  selectCheckoutTotalPoints,
  selectPointsConversionFactor,
} from '@/checkout/state/derivedSelectors';
import { useLocalizedBalance } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useAppSelector } from '@/state/access';
import { ToggleSectionRow } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { useIsAnyInFlight } from '../../checkoutHooks';
import { formatShare } from '../../formatShare';
import { useMoneyText } from '../../useMoneyText';
import { blockingStatuses } from './blockingStatuses';
import { useBenefitSwitch } from './useBenefitSwitch';

const status = CheckoutStatuses.UPDATING_POINTS;

export function PointsContainer() {
  const t = useText();
  const intl = useIntl();
  const money = useMoneyText();
  const format = useLocalizedBalance();
  const used = useAppSelector(selectCheckoutUsedPoints);
  const owned = useAppSelector(selectCheckoutTotalPoints);
  const pointValue = useAppSelector(selectPointsConversionFactor);
  const isBlocked = useIsAnyInFlight(blockingStatuses.points);
  const isUsed = isNonZeroValue(used);

  const onePoint = t('{count, plural, one {1 Point} other {# Points}}', { count: 1 });
  const toggle = useBenefitSwitch({
    choice: 'usesPoints',
    isUsed,
    change: (isOn) =>
      isOn ? addPoints({ points: Number(owned), status }) : removePoints({ status }),
  });

  return (
    <ToggleSectionRow
      {...toggle}
      testID="points"
      title={t('Use Points')}
      subtitle={`${onePoint} = ${money(pointValue)}`}
      tagLabel={formatShare(intl, format((isUsed && used) || 0), format(owned))}
      tagBgColor={Colors.highlightPrimary50}
      icon="club-tovu-square"
      iconSize={vp(60)}
      iconShape="normal"
      iconBgColor={Colors.white}
      hideSeparator
      disabled={isBlocked}
    />
  );
}
