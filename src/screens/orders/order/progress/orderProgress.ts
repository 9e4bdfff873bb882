import { clamp } from 'es-toolkit/math/clamp';
import { OrderState } from '@/api/parsers/orders/orderState';
import { CurrentDeliveryModes } from '@/orders/active/activeOrderRecords';
import type { IconName } from '@/ui';
import { Colors } from '@/ui/theme';

export interface OrderProgressInput {
  orderStatus: OrderState;
  deliveryType?: string;
  isPending: boolean;
}

interface OrderProgressStep {
  status: OrderState;
  successIcon: IconName;
  failIcon: IconName;
}

interface StepLook {
  displayedIcon: IconName;
  isReached: boolean;
  /** The bar to the next step, filled from 0 to 1; the last step has none. */
  bar?: { fill: number; color: string };
}

export const isPaidAtDoor = (state: OrderState) =>
  state === OrderState.POSProcessing ||
  state === OrderState.POSPlaced ||
  state === OrderState.POSInDelivery;

function paymentStep({ orderStatus, deliveryType, isPending }: OrderProgressInput) {
  const step = (status: OrderState, successIcon: IconName): OrderProgressStep => ({
    status,
    successIcon,
    failIcon: 'delivery-status-paid-fail',
  });
  if (isPaidAtDoor(orderStatus)) {
    return step(OrderState.POSProcessing, 'delivery-status-paid-pending');
  }
  if (deliveryType === CurrentDeliveryModes.SCHEDULED) return step(OrderState.Placed, 'timer');
  if (isPending) return step(OrderState.Paid, 'delivery-status-paid-pending');
  const isInstant = deliveryType === CurrentDeliveryModes.INSTANT;
  return step(OrderState.Paid, isInstant ? 'delivery-status-delivered-pending' : 'timer');
}

function stepsOf(input: OrderProgressInput): OrderProgressStep[] {
  const state = input.orderStatus;
  const isPlacedVariant = state === OrderState.PreparingOrder || state === OrderState.POSPlaced;
  return [
    paymentStep(input),
    {
      status: isPlacedVariant ? state : OrderState.Placed,
      successIcon: 'delivery-status-placed-success',
      failIcon: 'delivery-status-placed-fail',
    },
    {
      status: state === OrderState.POSInDelivery ? state : OrderState.InDelivery,
      successIcon: 'delivery-status-on-route-success',
      failIcon: 'delivery-status-on-route-fail',
    },
    {
      status: OrderState.Arrived,
      successIcon: 'delivery-status-nearby-success',
      failIcon: 'delivery-status-nearby-warning',
    },
    {
      status: OrderState.Delivered,
      successIcon:
        state === OrderState.Delivered
          ? 'delivery-status-delivered-success'
          : 'delivery-status-delivered-pending',
      failIcon: 'delivery-status-delivered-fail',
    },
  ];
}

interface Extent {
  /** How many steps are lit, from the first. */
  reached: number;
  /** How many bars are filled; 1.5 is one and a half. */
  filled: number;
  failedStep?: number;
  errorBar?: number;
}

/** `current` is the step that stands for the order's state, or -1. */
function extentOf({ orderStatus, isPending }: OrderProgressInput, current: number): Extent {
  switch (orderStatus) {
    case OrderState.Pending:
      return { reached: isPending ? 1 : 0, filled: 0 };
    case OrderState.PaymentPending:
      return { reached: 1, filled: 0.5 };
    case OrderState.POSProcessing:
      return { reached: 0, filled: 0.5 };
    case OrderState.PaymentFailed:
      return { reached: 0, filled: 1, failedStep: 0, errorBar: 0 };
    case OrderState.OrderCancelled:
      return { reached: 1, filled: 2, failedStep: 1, errorBar: 1 };
    case OrderState.DeliveryCancelled:
      return { reached: 5, filled: 4, failedStep: 4, errorBar: 3 };
    default:
      return { reached: current + 1, filled: current + 0.5 };
  }
}

/** How each of the five steps looks: payment, placed, on route, arrived, delivered. */
export function getOrderProgress(input: OrderProgressInput): StepLook[] {
  const steps = stepsOf(input);
  const current = steps.findIndex(({ status }) => status === input.orderStatus);
  const { reached, filled, failedStep, errorBar } = extentOf(input, current);
  const barColor =
    input.orderStatus === OrderState.PaymentPending
      ? Colors.highlightPrimary300
      : Colors.accentPrimary500;

  return steps.map(({ successIcon, failIcon }, index) => ({
    displayedIcon: index === failedStep ? failIcon : successIcon,
    isReached: index < reached,
    ...(index < steps.length - 1 && {
      bar: {
        fill: clamp(filled - index, 0, 1),
        color: index === errorBar ? Colors.systemError300 : barColor,
      },
    }),
  }));
}
