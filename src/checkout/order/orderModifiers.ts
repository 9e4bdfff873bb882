import { mutateAddAttributes } from '@/api/services/order';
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
import {
  sendDocument,
  sendFreeDelivery,
  sendInstantDelivery,
  sendNoFreeDelivery,
  sendNoPoints,
  sendPoints,
  sendSlot,
  sendTip,
  sendWalletUse,
} from './orderRequests';
import { orderIdOf, requireSuccess } from './orderResponses';
import { addPromoCode, removePromoCode } from './promoCodeActions';

export const addPoints = createChoiceThunk(
  'checkout/addPoints',
  () => ({ usesPoints: true }),
  (orderId, { points }: { points: number }) => sendPoints(orderId, points),
);

export const removePoints = createChoiceThunk(
  'checkout/removePoints',
  () => ({ usesPoints: false }),
  sendNoPoints,
);

export const addFreeDeliveryToken = createChoiceThunk(
  'checkout/addFreeDeliveryToken',
  () => ({ usesFreeDelivery: true }),
  sendFreeDelivery,
);

export const removeFreeDeliveryToken = createChoiceThunk(
  'checkout/removeFreeDeliveryToken',
  () => ({ usesFreeDelivery: false }),
  sendNoFreeDelivery,
);

const toggleRefundWalletUsage = (orderId: string, isUsed: boolean) =>
  orderId ? sendWalletUse(orderId, isUsed) : undefined;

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
  sendTip,
);

function syncDeliveryModeState(response: OrderResponse, dispatch: AppDispatch) {
  if (response.order?.deliveryProperties?.deliveryType) {
    dispatch(updateCheckoutOrderDetails(response.order));
  }
  return response;
}

export const setCheckoutOrderInstantDelivery = createChoiceThunk(
  'checkout/setOrderDeliveryType',
  () => ({ delivery: DeliveryType.Instant }),
  async (orderId, _arg, { dispatch }) =>
    syncDeliveryModeState(await sendInstantDelivery(orderId), dispatch),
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
  async (orderId, { slotId }, { dispatch, getState }) =>
    syncDeliveryModeState(await sendSlot(orderId, findSlot(getState(), slotId)), dispatch),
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
  sendDocument,
);

/** Sets again what the order has lost or never got, and says what it cannot have. */
export const restoreChoices = createOrderChange(
  'checkout/restoreChoices',
  async (_: Tracked, { dispatch, getState }): Promise<OrderResponse | undefined> => {
    const state = getState();
    const details = selectCheckoutOrderDetails(state);
    if (!details) return undefined;
    const { order, gone, isSlotLost, notice } = await setMissingChoices(
      selectChoices(state),
      details,
      selectIsSchedulingOffered(state),
    );
    dispatch(choose(gone));
    if (notice) dispatch(setCheckoutErrorNotification(notice));
    if (isSlotLost) {
      dispatch(setCheckoutValidationErrors([CheckoutValidationErrors.MISSING_DELIVERY_TIME_SLOT]));
    }
    return { order, status: null, message: null };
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
