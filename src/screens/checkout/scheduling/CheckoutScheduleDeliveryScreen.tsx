import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { getCheckoutDeliverySlots } from '@/checkout/order/orderLoads';
import { setCheckoutOrderScheduledDelivery } from '@/checkout/order/orderModifiers';
import { selectIsCheckoutLoading } from '@/checkout/state/derivedSelectors';
import { useStableCallback } from '@/lib/useStableCallback';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { CheckoutStatuses } from '@/state/enums/enumerations';
import { Spinner } from '@/ui';
import { Colors, Styles } from '@/ui/theme';
import { FormSheet } from '../forms/FormSheet';
import { LoadFailure } from '../forms/LoadFailure';
import { useCloseOnNextFrame } from '../forms/useCloseOnNextFrame';
import { useSubmit } from '../forms/useSubmit';
import { ScheduleDeliveryDateSection } from './ScheduleDeliveryDateSection';
import { ScheduleDeliverySlotSection } from './ScheduleDeliverySlotSection';
import { useSlotChoice } from './useSlotChoice';

const status = CheckoutStatuses.UPDATING_DELIVERY_TYPE;
const loadStatus = CheckoutStatuses.LOADING_DELIVERY_SLOTS;

/** Sets the order's delivery slot. After a failure it closes too, and the order keeps its slot. */
export function CheckoutScheduleDeliveryScreen() {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const close = useCloseOnNextFrame();
  const isSaving = useAppSelector((state) => selectIsCheckoutLoading(state, [status]));
  const isLoading = useAppSelector((state) => selectIsCheckoutLoading(state, [loadStatus]));
  const { days, activeIndex, slotId, chooseDay, chooseSlot } = useSlotChoice();
  const slots = days[activeIndex]?.slots;

  const [hasLoadFailed, setLoadFailed] = useState(false);
  const loadSlots = useStableCallback(() => {
    setLoadFailed(false);
    dispatch(getCheckoutDeliverySlots({ status: loadStatus }))
      .unwrap()
      .catch(() => setLoadFailed(true));
  });
  useEffect(() => loadSlots(), [loadSlots]);

  const { submit } = useSubmit(async () => {
    const slot = slots?.find(({ id }) => id === slotId);
    if (slot) {
      await dispatch(
        setCheckoutOrderScheduledDelivery({ slotId: slot.id, slotTitle: slot.title, status }),
      );
    }
    close();
    return true;
  });

  return (
    <FormSheet
      fullScreen
      title={formatMessage({ defaultMessage: 'Schedule delivery' })}
      button={{
        testID: 'schedule-delivery-confirm-button',
        label: formatMessage({ defaultMessage: 'Confirm date and time' }),
        disabled: !slotId,
        shouldShowLoading: isSaving,
        onPress: submit,
      }}
    >
      <ScheduleDeliveryDateSection dates={days} activeIndex={activeIndex} onPress={chooseDay} />
      {slots && (
        <ScheduleDeliverySlotSection slots={slots} selectedSlotId={slotId} onPress={chooseSlot} />
      )}
      {isLoading && !slots && (
        <Spinner size="large" color={Colors.accentPrimary500} style={Styles.marginTop20} />
      )}
      {hasLoadFailed && !isLoading && !slots && (
        <LoadFailure text={formatMessage(checkoutMessages.somethingWrong)} onRetry={loadSlots} />
      )}
    </FormSheet>
  );
}
