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
import { selectIsSchedulingOffered } from '@/state/hub/deliveryModes';
import type { RootState } from '@/state/rootState';
import { DeliveryType } from '@/state/schemaEnums.generated';
import { createChoiceThunk } from '../choices/createChoiceThunk';
import { setMissingChoices } from '../choices/setMissingChoices';
import {
  choose,
  setCheckoutErrorNotification,
  setCheckoutValidationErrors,
  updateCheckoutOrderDetails,
} from '../state/checkoutActions';
import {
  CheckoutValidationErrors,
  type Choices,
  type ChosenSlot,
  type DeliveryNotes,
  type OrderResponse,
  type Tracked,
} from '../state/checkoutRecords';
import {
  selectAvailableDeliverySlots,
  selectCheckoutOrderDetails,
  selectChoices,
} from '../state/checkoutSelectors';
import { createOrderChange } from '../state/createOrderThunk';
import { refreshCheckoutOrder, validateOrder } from './orderLoads';
import { orderIdOf, requireSuccess } from './orderResponses';
import { entityTypeOf } from './orderRules';
import { addPromoCode, removePromoCode } from './promoCodeActions';

export const addPoints = createChoiceThunk(
  'checkout/addPoints',
  () => ({ usesPoints: true }),
  async (orderId, { points }: { points: number }) => {
    const { data } = await mutateAddPoints(orderId, points);
    return requireSuccess(data?.addPoints, 'Add points failed with error: ');
  },
);

export const removePoints = createChoiceThunk(
  'checkout/removePoints',
  () => ({ usesPoints: false }),
  async (orderId) => {
    const { data } = await mutateRemovePoints(orderId);
    return requireSuccess(data?.removePoints, 'Remove points failed with error: ');
  },
);

export const addFreeDeliveryToken = createChoiceThunk(
  'checkout/addFreeDeliveryToken',
  () => ({ usesFreeDelivery: true }),
  async (orderId) => {
    const { data } = await mutateAddFreeDeliveryToken(orderId);
    return requireSuccess(data?.addFreeDeliveryToken, 'Add free delivery token failed error: ');
  },
);

export const removeFreeDeliveryToken = createChoiceThunk(
  'checkout/removeFreeDeliveryToken',
  () => ({ usesFreeDelivery: false }),
  async (orderId) => {
    const { data } = await mutateRemoveFreeDeliveryToken(orderId);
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

export const applyRefundWallet = createChoiceThunk(
  'checkout/applyRefundWallet',
  () => ({ usesWallet: true }),
  (orderId) => toggleRefundWalletUsage(orderId, true),
);

export const removeRefundWallet = createChoiceThunk(
  'checkout/removeRefundWallet',
  () => ({ usesWallet: false }),
  (orderId) => toggleRefundWalletUsage(orderId, false),
);

export const setTip = createChoiceThunk(
  'checkout/setTip',
  ({ tipAmount, tipPercentage }: NonNullable<Choices['tip']>) => ({
    tip: { tipAmount, tipPercentage },
  }),
  async (orderId, { tipAmount, tipPercentage }) => {
    const { data } = await mutateSetTip(orderId, tipAmount, tipPercentage);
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

export const setCheckoutOrderInstantDelivery = createChoiceThunk(
  'checkout/setOrderDeliveryType',
  () => ({ delivery: DeliveryType.Instant }),
  async (orderId, _arg, { dispatch }) => {
    const { data } = await mutateSetInstantDelivery(orderId);
    return syncDeliveryModeState(data?.setInstantDelivery, dispatch);
  },
);

function findSlot(state: RootState, slotId: string): ChosenSlot {
  const slot = selectAvailableDeliverySlots(state).find(({ id }) => id === slotId);
  return {
    slotId,
    slotStart: slot?.begin_date ?? undefined,
    slotEnd: slot?.end_date ?? undefined,
  };
}

/** `slotTitle` is for analytics only. */
export const setCheckoutOrderScheduledDelivery = createChoiceThunk(
  'checkout/setOrderScheduledDelivery',
  ({ slotId }: { slotId: string; slotTitle: string }, state) => ({
    delivery: findSlot(state, slotId),
  }),
  async (orderId, { slotId }, { dispatch, getState }) => {
    const { slotStart, slotEnd } = findSlot(getState(), slotId);
    const { data } = await mutateSetScheduledDelivery(orderId, slotId, slotStart, slotEnd);
    return syncDeliveryModeState(data?.setScheduledDelivery, dispatch);
  },
);

export const updateDeliveryNotes = createOrderChange(
  'checkout/updateDeliveryNotes',
  async ({ aptNumber, riderNotes }: Tracked<DeliveryNotes>, { getState }) => {
    const orderId = orderIdOf(getState());
    if (!orderId) return undefined;
    const { data } = await mutateAddAttributes(orderId, aptNumber, riderNotes);
    return requireSuccess(data?.addAttributes, 'Delivery notes update failed with error: ');
  },
);

export const updateIdentificationInformation = createChoiceThunk(
  'checkout/updateIdentificationInformation',
  ({ documentType, documentNumber }: NonNullable<Choices['document']>) => ({
    document: { documentType, documentNumber },
  }),
  async (orderId, { documentType, documentNumber }) => {
    const { data } = await mutateUpdateTaxDetails(
      orderId,
      entityTypeOf(documentType),
      documentType,
      documentNumber,
    );
    return requireSuccess(data?.updateTaxDetails, 'Identification info update failed with error: ');
  },
);

/** Sets again what the order has lost or never got, and says what it cannot have. */
export const restoreChoices = createOrderChange(
  'checkout/restoreChoices',
  async (_: Tracked, { dispatch, getState }): Promise<OrderResponse | undefined> => {
    const state = getState();
    const details = selectCheckoutOrderDetails(state);
    if (!details) return undefined;
    const choices = selectChoices(state);
    const { order, gone, isSlotLost, notice } = await setMissingChoices(
      choices,
      details,
      selectIsSchedulingOffered(state),
    );
    const response = { order, status: null, message: null };
    // The customer has chosen again meanwhile, so only their next try tells what is missing.
    if (selectChoices(getState()) !== choices) return response;
    dispatch(choose(gone));
    if (notice) dispatch(setCheckoutErrorNotification(notice));
    if (isSlotLost) {
      dispatch(setCheckoutValidationErrors([CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT]));
    }
    return response;
  },
);

export const choiceThunks = [
  addPoints,
  removePoints,
  updateIdentificationInformation,
  setTip,
  addFreeDeliveryToken,
  removeFreeDeliveryToken,
  applyRefundWallet,
  removeRefundWallet,
  setCheckoutOrderInstantDelivery,
  setCheckoutOrderScheduledDelivery,
] as const;

/** The async actions whose response replaces the checkout order. */
export const checkoutOrderModifierThunks = [
  ...choiceThunks,
  addPromoCode,
  removePromoCode,
  updateDeliveryNotes,
  restoreChoices,
  validateOrder,
  refreshCheckoutOrder,
] as const;
