import type { OrderStatusQuery } from '../../operations.generated';

/** An order's raw statuses from one status response. */
export interface OrderStatuses {
  financialStatus: string;
  fulfillmentStatus: string;
  deliveryStatus: string;
  pickedStatus: string;
  createdAt?: string;
  estimatedArrivalTime?: string;
}

export function parseAndValidateOrderStatuses(
  response?: OrderStatusQuery | null,
): OrderStatuses | undefined {
  const statuses = response?.getOrderStatus?.[0];
  if (!statuses) return undefined;
  return {
    financialStatus: statuses.financialStatus ?? '',
    fulfillmentStatus: statuses.fulfillmentStatus ?? '',
    deliveryStatus: statuses.deliveryStatus ?? '',
    pickedStatus: statuses.pickedStatus ?? '',
    createdAt: toLocalTime(statuses.orderCreatedAt),
    estimatedArrivalTime: toLocalTime(statuses.estimatedArrivalTime),
  };
}

/** The same instant in the device's time zone, such as "2024-05-31T18:30:00-03:00". */
function toLocalTime(time: string | null): string | undefined {
  const moment = new Date(time || NaN);
  if (Number.isNaN(moment.getTime())) return undefined;
  const offset = -moment.getTimezoneOffset();
  const local = new Date(moment.getTime() + offset * 60_000).toISOString().slice(0, 19);
  const [hours, minutes] = [Math.trunc(Math.abs(offset) / 60), Math.abs(offset) % 60];
  return `${local}${offset < 0 ? '-' : '+'}${twoDigits(hours)}:${twoDigits(minutes)}`;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
