import { useNavigation } from '@react-navigation/native';
import { type IntlShape, useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { getScheduledDeliveryDay } from '@/api/parsers/orders/scheduledDeliveryDay';
import { setCheckoutOrderInstantDelivery } from '@/checkout/order/orderModifiers';
import { removeCheckoutValidationErrors } from '@/checkout/state/checkoutActions';
import { CheckoutStatuses, CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import {
  selectCheckoutDeliveryFee,
  selectDeliveryTimeSlot,
} from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useToday } from '@/platform/device/useToday';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { DeliveryModes } from '@/state/flags/featureFlags';
import {
  useAvailableDeliveryModeForCurrentAssortment,
  useIsScheduledDeliveryEnabledForCoreOrPlus,
} from '@/state/hub/deliveryModes';
import { selectIsHubOpened } from '@/state/hub/hubSelectors';
import { DeliveryType } from '@/state/schemaEnums.generated';
import { useRequest } from '@/state/useRequest';
import { NoveltyBadge } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { useHasValidationError } from '../../checkoutHooks';
import { useEtaText } from '../../delivery/useEtaText';
import { useMoneyText } from '../../useMoneyText';
import { sectionStyles } from '../CheckoutSection';
import { ScheduleDeliveryButton } from './ScheduleDeliveryButton';
import { useSelectedDeliveryType } from './useSelectedDeliveryType';

const status = CheckoutStatuses.UPDATING_DELIVERY_TYPE;

const clockTimeOf = (time: Date) =>
  [time.getHours(), time.getMinutes()].map((part) => String(part).padStart(2, '0')).join(':');

function describeSlot(start: Date, end: Date, intl: IntlShape, today: number): string {
  const from = intl.formatMessage({ defaultMessage: 'from' });
  const to = intl.formatMessage({ defaultMessage: 'to' });
  const day = getScheduledDeliveryDay(start, intl, today);
  return `${day}, ${from} ${clockTimeOf(start)} ${to} ${clockTimeOf(end)}`;
}

export function ScheduleDeliverySection() {
  const t = useText();
  const { navigate } = useNavigation();
  const intl = useIntl();
  const today = useToday();
  const dispatch = useAppDispatch();
  const money = useMoneyText();
  const isOpen = useAppSelector(selectIsHubOpened);
  const etaText = useEtaText();
  const mode = useAvailableDeliveryModeForCurrentAssortment();
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  const selected = useSelectedDeliveryType();
  const slot = useAppSelector(selectDeliveryTimeSlot);
  const fee = useAppSelector(selectCheckoutDeliveryFee);
  const isSlotMissing = useHasValidationError(CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT);

  const summary =
    selected && slot?.slotStart && slot.slotEnd
      ? `${describeSlot(new Date(slot.slotStart), new Date(slot.slotEnd), intl, today)} - ${money(fee)}`
      : undefined;

  const [setInstant] = useRequest(() =>
    dispatch(setCheckoutOrderInstantDelivery({ status })).unwrap(),
  );
  const hideError = () =>
    dispatch(removeCheckoutValidationErrors([CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT]));
  const chooseInstant = () => {
    hideError();
    setInstant();
    AnalyticsService.trackInstantOrderClicked({ 'Delivery Type': mode });
  };
  const chooseSlot = () => {
    hideError();
    navigate('CheckoutScheduleDeliveryScreen');
    AnalyticsService.trackScheduleOrderClicked({ 'Delivery Type': mode });
  };

  return (
    <View role="radiogroup" style={[sectionStyles.block, styles.block]}>
      <View style={styles.titleRow}>
        <NoveltyBadge />
        <Text style={[Typography.body4, Styles.flex1]}>
          {t("Choose when you'd like to receive")}
        </Text>
      </View>
      {isOpen && mode !== DeliveryModes.SCHEDULED_ONLY && (
        <ScheduleDeliveryButton
          iconName="delivery-biker"
          iconStyle={styles.biker}
          title={t('In minutes')}
          subTitle={etaText}
          description={money(fee)}
          active={selected === DeliveryType.Instant}
          onPress={chooseInstant}
        />
      )}
      {canSchedule && (
        <ScheduleDeliveryButton
          iconName="clock"
          title={t('When you need it')}
          subTitle={t('Schedule delivery')}
          rightIconName="chevron-right"
          summary={summary}
          active={selected === DeliveryType.Scheduled && Boolean(summary)}
          showError={isSlotMissing}
          errorMessage={t('Select a delivery time')}
          onPress={chooseSlot}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: vp(12), paddingTop: vp(8) },
  titleRow: { ...Styles.rowCenterItems, gap: vp(8) },
  biker: { transform: [{ scale: 1.6 }] },
});
