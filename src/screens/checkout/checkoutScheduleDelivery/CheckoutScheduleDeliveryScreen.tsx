import { useEffect } from 'react';
import { getCheckoutDeliverySlots } from '@/checkout/order/orderLoads';
import { setCheckoutOrderScheduledDelivery } from '@/checkout/order/orderModifiers';
import { CheckoutStatuses } from '@/checkout/state/checkoutRecords';
import { selectHasSlotsLoadFailed } from '@/checkout/state/checkoutSelectors';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { dispatch, useAppSelector } from '@/state/access';
import { useRequest } from '@/state/useRequest';
import { FormSheet, LoadedContent } from '@/ui';
import { useIsAnyInFlight } from '../checkoutHooks';
import type { DeliverySlotOption } from './getSlotsData';
import { ScheduleDeliveryDateSection } from './ScheduleDeliveryDateSection';
import { ScheduleDeliverySlotSection } from './ScheduleDeliverySlotSection';
import { useSlotChoice } from './useSlotChoice';

const status = CheckoutStatuses.UPDATING_DELIVERY_TYPE;
const loadStatus = CheckoutStatuses.LOADING_DELIVERY_SLOTS;

const loadSlots = () => void dispatch(getCheckoutDeliverySlots({ status: loadStatus }));

/** Sets the order's delivery slot. After a failure it closes too, and the order keeps its slot. */
export function CheckoutScheduleDeliveryScreen() {
  const t = useText();
  const closeSheet = useCloseSheet();
  const isChanging = useIsAnyInFlight([status]);
  const isLoading = useIsAnyInFlight([loadStatus]);
  const hasLoadFailed = useAppSelector(selectHasSlotsLoadFailed);
  const { days, activeIndex, slotId, chooseDay, chooseSlot } = useSlotChoice();
  const slots = days[activeIndex]?.slots;
  const slot = slots?.find(({ id }) => id === slotId);

  useEffect(loadSlots, []);

  const [save] = useRequest(
    ({ id, title }: DeliverySlotOption) =>
      dispatch(
        setCheckoutOrderScheduledDelivery({ slotId: id, slotTitle: title, status }),
      ).unwrap(),
    { onDone: closeSheet, onError: closeSheet },
  );

  return (
    <FormSheet
      fullScreen
      title={t('Schedule delivery')}
      onClose={closeSheet}
      button={{
        testID: 'schedule-delivery-confirm-button',
        label: t('Confirm date and time'),
        disabled: !slotId,
        shouldShowLoading: isChanging,
        onPress: () => (slot ? save(slot) : closeSheet()),
      }}
    >
      <ScheduleDeliveryDateSection dates={days} activeIndex={activeIndex} onPress={chooseDay} />
      <LoadedContent
        isLoading={isLoading}
        error={hasLoadFailed}
        isEmpty={!slots}
        empty={null}
        onRetry={loadSlots}
      >
        {slots && (
          <ScheduleDeliverySlotSection slots={slots} selectedSlotId={slotId} onPress={chooseSlot} />
        )}
      </LoadedContent>
    </FormSheet>
  );
}
