import { useState } from 'react';
import { useIntl } from 'react-intl';
import {
  selectAvailableDeliverySlots,
  selectCheckoutDeliveryFee,
  selectDeliveryTimeSlot,
} from '@/checkout/state/checkoutSelectors';
import { useToday } from '@/platform/device/useToday';
import { useAppSelector } from '@/state/access';
import { useMoneyText } from '../useMoneyText';
import { getSlotsData } from './getSlotsData';

/** The days on offer, and the day and slot that the customer has chosen among them. */
export function useSlotChoice() {
  const intl = useIntl();
  const slots = useAppSelector(selectAvailableDeliverySlots);
  const orderSlotId = useAppSelector(selectDeliveryTimeSlot)?.slotId ?? undefined;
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
