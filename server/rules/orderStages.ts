export type OrderStage =
  | 'paymentPending'
  | 'placed'
  | 'preparing'
  | 'inDelivery'
  | 'arrived'
  | 'delivered'
  | 'fulfilled'
  | 'paymentFailed'
  | 'cancelled';

/** The status fields of an order in responses; the app compares them exactly. */
interface OrderStatusTexts {
  financialStatus: string;
  fulfillmentStatus: string;
  deliveryStatus: string;
  pickedStatus: string;
}

type Row = [
  stage: OrderStage,
  financial: string,
  fulfillment: string,
  delivery: string,
  picked: string,
];

const paidOnline: Row[] = [
  ['paymentPending', 'Waiting', 'Open', '', ''],
  ['placed', 'Paid', 'Open', 'Pending', ''],
  ['preparing', 'Paid', 'Open', 'Pending', 'Picked'],
  ['inDelivery', 'Paid', 'Open', 'In Delivery', 'Picked'],
  ['arrived', 'Paid', 'Open', 'Arrived', 'Picked'],
  ['delivered', 'Paid', 'Open', 'Delivered', 'Picked'],
  ['fulfilled', 'Paid', 'Fulfilled', 'Delivered', 'Picked'],
];

const paidAtDoor: Row[] = [
  ['paymentPending', 'PAY_AT_DOOR', 'Open', '', ''],
  ['placed', 'PAY_AT_DOOR', 'Open', 'Pending', ''],
  ['preparing', 'PAY_AT_DOOR', 'Open', 'Pending', 'Picked'],
  ['inDelivery', 'PAY_AT_DOOR', 'Open', 'In Delivery', 'Picked'],
  ['delivered', 'PAID_AT_DOOR', 'Open', 'Delivered', 'Picked'],
  ['fulfilled', 'PAID_AT_DOOR', 'Fulfilled', 'Delivered', 'Picked'],
];

const unsuccessful: Row[] = [
  ['paymentFailed', 'Failed', 'Open', '', ''],
  ['cancelled', 'Paid', 'Cancelled', 'Cancelled', ''],
];

/** No delivery had begun: the app shows a cancelled order, not a cancelled delivery. */
const cancelledBeforePicking: Row = ['cancelled', 'Paid', 'Cancelled', '', ''];

const stagesOf = (isPaidAtDoor: boolean) => (isPaidAtDoor ? paidAtDoor : paidOnline);

/** `cancelledIn` is the stage in which a cancelled order was cancelled. */
export function statusTexts(
  stage: OrderStage,
  isPaidAtDoor: boolean,
  cancelledIn?: OrderStage,
): OrderStatusTexts {
  const row =
    cancelledIn === 'placed'
      ? cancelledBeforePicking
      : [...stagesOf(isPaidAtDoor), ...unsuccessful].find(([name]) => name === stage);
  const [, financialStatus = '', fulfillmentStatus = '', deliveryStatus = '', pickedStatus = ''] =
    row ?? [];
  return { financialStatus, fulfillmentStatus, deliveryStatus, pickedStatus };
}

/** The stage after `stage`; undefined for a finished order. */
export function nextStage(stage: OrderStage, isPaidAtDoor: boolean): OrderStage | undefined {
  const stages = stagesOf(isPaidAtDoor).map(([name]) => name);
  return stages.includes(stage) ? stages[stages.indexOf(stage) + 1] : undefined;
}

/** How long each stage lasts, shortened so that a whole delivery takes four minutes. */
export const stageSeconds: Partial<Record<OrderStage, number>> = {
  paymentPending: 2,
  placed: 20,
  preparing: 40,
  inDelivery: 60,
  arrived: 30,
  delivered: 90,
};
