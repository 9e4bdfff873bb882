import { useState } from 'react';
import { useIntl } from 'react-intl';
import { isSlotAvailable } from '@/checkout/order/orderRules';
import {
  selectAvailableDeliverySlots,
  selectCheckoutDeliveryFee,
  selectChoices,
  selectDeliveryTimeSlot,
} from '@/checkout/state/checkoutSelectors';
import { useToday } from '@/platform/device/useToday';
import { useAppSelector } from '@/state/access';
import type { RootState } from '@/state/rootState';
import { useMoneyText } from '../useMoneyText';
import { getSlotsData } from './getSlotsData';

/** The order's slot, or one that the customer has chosen and the order has not got yet. */
function selectSlotId(state: RootState): string | undefined {
  const { delivery } = selectChoices(state);
  const isOffered = (slotId: string) =>
    selectAvailableDeliverySlots(state).some((slot) => slot.id === slotId && isSlotAvailable(slot));
  return typeof delivery === 'object' && isOffered(delivery.slotId)
    ? delivery.slotId
    : (selectDeliveryTimeSlot(state)?.slotId ?? undefined);
}

/** The days on offer, and the day and slot that the customer has chosen among them. */
export function useSlotChoice() {
  const intl = useIntl();
  const slots = useAppSelector(selectAvailableDeliverySlots);
  const orderSlotId = useAppSelector(selectSlotId);
  const feeText = useMoneyText()(useAppSelector(selectCheckoutDeliveryFee));
  const days = getSlotsData(slots, intl, feeText, useToday());
  const orderDate = days.find((day) => day.slots.some(({ id }) => id === orderSlotId))?.date;

  // A date rather than an index: a reload may drop the first day.
  const [activeDate, setActiveDate] = useState(orderDate);
  const [slotId, setSlotId] = useState(orderSlotId);
  const [hasTappedSlot, setHasTappedSlot] = useState(false);

  const [seen, setSeen] = useState({ slots, orderSlotId });
  if (seen.slots !== slots || seen.orderSlotId !== orderSlotId) {
    setSeen({ slots, orderSlotId });
    // Returning to the order's day would drop a slot that was tapped on another.
    if (orderDate && !hasTappedSlot) setActiveDate(orderDate);
  }

  return {
    days,
    activeIndex: Math.max(
      0,
      days.findIndex(({ date }) => date === activeDate),
    ),
    slotId,
    chooseDay: (date: string) => {
      setActiveDate(date);
      setSlotId(undefined);
    },
    chooseSlot: (id: string) => {
      setSlotId(id);
      setHasTappedSlot(true);
    },
  };
}
