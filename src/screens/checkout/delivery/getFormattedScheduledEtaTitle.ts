import type { IntlShape } from 'react-intl';
import { getScheduledDeliveryDay } from '@/api/parsers/orders/scheduledDeliveryDay';

export interface SlotTimes {
  beginSlot?: string | number | Date | null;
  endSlot?: string | number | Date | null;
}

/** A delivery slot on one line, such as "Scheduled: Today • 12/26 • 02:00 PM - 03:00 PM". */
export function getFormattedScheduledEtaTitle({
  beginSlot,
  endSlot,
  intl,
  today,
}: SlotTimes & { intl: IntlShape; today: number }): string {
  if (!beginSlot || !endSlot) return '';
  const begin = new Date(beginSlot);
  const timeOf = (time: Date) => intl.formatTime(time, { hour: '2-digit', minute: '2-digit' });
  const label = intl.formatMessage({ defaultMessage: 'Scheduled:' });
  return [
    `${label} ${getScheduledDeliveryDay(begin, intl, today)}`,
    intl.formatDate(begin, { month: '2-digit', day: '2-digit' }),
    `${timeOf(begin)} - ${timeOf(new Date(endSlot))}`,
  ].join(' • ');
}
