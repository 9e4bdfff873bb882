import {
  mutateAddAttributes,
  mutateAddFreeDeliveryToken,
  mutateAddPoints,
  mutateRemoveFreeDeliveryToken,
  mutateRemovePoints,
  mutateSetInstantDelivery,
  mutateSetScheduledDelivery,
  mutateSetTip,
  mutateUpdateTaxDetails,
  mutateUseRefundWallet,
} from '@/api/services/order';
import type { AppDispatch } from '@/state/access';
import { EntityType, IdType } from '@/state/schemaEnums.generated';
import { updateCheckoutOrderDetails } from '../state/checkoutActions';
import type { OrderResponse, Tracked } from '../state/checkoutRecords';
import { selectAvailableDeliverySlots } from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { refreshCheckoutOrder, validateOrder } from './orderLoads';
import { orderIdOf, requireSuccess } from './orderResponses';
import { addPromoCode, removePromoCode } from './promoCodeActions';

export const addPoints = createOrderThunk(
  'checkout/addPoints',
  async ({ points }: Tracked<{ points: number }>, { getState }) => {
    const { data } = await mutateAddPoints(orderIdOf(getState()), points);
    return requireSuccess(data?.addPoints, 'Add points failed with error: ');
  },
);

export const removePoints = createOrderThunk(
  'checkout/removePoints',
  async (_: Tracked, { getState }) => {
    const { data } = await mutateRemovePoints(orderIdOf(getState()));
    return requireSuccess(data?.removePoints, 'Remove points failed with error: ');
  },
);

export const addFreeDeliveryToken = createOrderThunk(
  'checkout/addFreeDeliveryToken',
  async (_: Tracked, { getState }) => {
    const { data } = await mutateAddFreeDeliveryToken(orderIdOf(getState()));
    return requireSuccess(data?.addFreeDeliveryToken, 'Add free delivery token failed error: ');
  },
);

export const removeFreeDeliveryToken = createOrderThunk(
  'checkout/removeFreeDeliveryToken',
  async (_: Tracked, { getState }) => {
    const { data } = await mutateRemoveFreeDeliveryToken(orderIdOf(getState()));
    return requireSuccess(
      data?.removeFreeDeliveryToken,
      'Remove free delivery token failed error: ',
    );
  },
);

async function toggleRefundWalletUsage(orderId: string, isUsed: boolean) {
  if (!orderId) return undefined;
  const { data } = await mutateUseRefundWallet(orderId, isUsed);
  return requireSuccess(data?.useRefundWallet, 'Apply refund amount failed error: ');
}

export const applyRefundWallet = createOrderThunk(
  'checkout/applyRefundWallet',
  (_: Tracked, { getState }) => toggleRefundWalletUsage(orderIdOf(getState()), true),
);

export const removeRefundWallet = createOrderThunk(
  'checkout/removeRefundWallet',
  (_: Tracked, { getState }) => toggleRefundWalletUsage(orderIdOf(getState()), false),
);

export const setTip = createOrderThunk(
  'checkout/setTip',
  async (tip: Tracked<{ tipAmount?: string; tipPercentage?: string }>, { getState }) => {
    const { data } = await mutateSetTip(orderIdOf(getState()), tip.tipAmount, tip.tipPercentage);
    return requireSuccess(data?.setTip, 'Set Tip failed with error: ');
  },
);

function syncDeliveryModeState(result: OrderResponse | null | undefined, dispatch: AppDispatch) {
  const response = requireSuccess(result, 'Set order delivery type failed error: ');
  if (response.order?.deliveryProperties?.deliveryType) {
    dispatch(updateCheckoutOrderDetails(response.order));
  }
  return response;
}

export const setCheckoutOrderInstantDelivery = createOrderThunk(
  'checkout/setOrderDeliveryType',
  async (_: Tracked, { dispatch, getState }) => {
    const { data } = await mutateSetInstantDelivery(orderIdOf(getState()));
    return syncDeliveryModeState(data?.setInstantDelivery, dispatch);
  },
);

/** `slotTitle` is for analytics only. */
export const setCheckoutOrderScheduledDelivery = createOrderThunk(
  'checkout/setOrderScheduledDelivery',
  async ({ slotId }: Tracked<{ slotId: string; slotTitle: string }>, { dispatch, getState }) => {
    const slot = selectAvailableDeliverySlots(getState()).find(({ id }) => id === slotId);
    const { data } = await mutateSetScheduledDelivery(
      orderIdOf(getState()),
      slotId,
      slot?.begin_date ?? undefined,
      slot?.end_date ?? undefined,
    );
    return syncDeliveryModeState(data?.setScheduledDelivery, dispatch);
  },
);

export interface DeliveryNotes {
  aptNumber: string;
  riderNotes: string;
}

export const updateDeliveryNotes = createOrderThunk(
  'checkout/updateDeliveryNotes',
  async ({ aptNumber, riderNotes }: Tracked<DeliveryNotes>, { getState }) => {
    const orderId = orderIdOf(getState());
    if (!orderId) return undefined;
    const { data } = await mutateAddAttributes(orderId, aptNumber, riderNotes);
    return requireSuccess(data?.addAttributes, 'Delivery notes update failed with error: ');
  },
);

export const updateIdentificationInformation = createOrderThunk(
  'checkout/updateIdentificationInformation',
  async (
    { documentType, documentNumber }: Tracked<{ documentType: IdType; documentNumber: string }>,
    { getState },
  ) => {
    const { data } = await mutateUpdateTaxDetails(
      orderIdOf(getState()),
      documentType === IdType.Nit ? EntityType.Company : EntityType.Person,
      documentType,
      documentNumber,
    );
    return requireSuccess(data?.updateTaxDetails, 'Identification info update failed with error: ');
  },
);

/** The async actions whose response replaces the checkout order. */
export const checkoutOrderModifierThunks = [
  addPromoCode,
  removePromoCode,
  addPoints,
  removePoints,
  updateDeliveryNotes,
  updateIdentificationInformation,
  setTip,
  addFreeDeliveryToken,
  removeFreeDeliveryToken,
  validateOrder,
  refreshCheckoutOrder,
  applyRefundWallet,
  removeRefundWallet,
  setCheckoutOrderInstantDelivery,
  setCheckoutOrderScheduledDelivery,
] as const;
