import type { IntlShape } from 'react-intl';
import { getScheduledDeliveryDay } from '@/api/parsers/orders/scheduledDeliveryDay';
import { isSlotAvailable } from '@/checkout/order/orderRules';
import type { DeliverySlot } from '@/checkout/state/checkoutRecords';

export interface DeliverySlotOption {
  id: string;
  available: boolean;
  /** "14:00 - 15:00" */
  title: string;
  deliveryFee: string;
  slot: DeliverySlot;
  remaining: number;
}

export interface DeliverySlotGroup {
  /** "YYYY-MM-DD" */
  date: string;
  /** "DD/MM" */
  dateTitle: string;
  dayTitle: string;
  slots: DeliverySlotOption[];
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const clockTime = (time: Date) => `${twoDigits(time.getHours())}:${twoDigits(time.getMinutes())}`;

/** Groups slots by the local day on which they begin, in the server's order; drops broken ones. */
export function getSlotsData(
  slots: DeliverySlot[],
  intl: IntlShape,
  deliveryFee: string,
  today: number,
): DeliverySlotGroup[] {
  const groups = new Map<string, DeliverySlotGroup>();
  for (const slot of slots) {
    const begin = new Date(slot.begin_date ?? '');
    const end = new Date(slot.end_date ?? '');
    if (!slot.id || Number.isNaN(begin.getTime() + end.getTime())) continue;

    const month = twoDigits(begin.getMonth() + 1);
    const day = twoDigits(begin.getDate());
    const date = `${begin.getFullYear()}-${month}-${day}`;
    const group = groups.get(date) ?? {
      date,
      dateTitle: `${day}/${month}`,
      dayTitle: getScheduledDeliveryDay(begin, intl, today),
      slots: [],
    };
    groups.set(date, group);

    group.slots.push({
      id: slot.id,
      available: isSlotAvailable(slot),
      title: `${clockTime(begin)} - ${clockTime(end)}`,
      deliveryFee,
      slot,
      remaining: slot.remaining ?? 0,
    });
  }
  return [...groups.values()];
}
