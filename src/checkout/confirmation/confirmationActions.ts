import { fetchCheckoutHubDataByCoordinatesFromHubConfig } from '@/api/services/hub';
import { currentIntl } from '@/i18n/currentIntl';
import { selectDeliveryAddressLatLng } from '@/state/hub/hubSelectors';
import { DeliveryType, HubState } from '@/state/schemaEnums.generated';
import { checkoutMessages } from '../checkoutMessages';
import { validateOrder } from '../order/orderLoads';
import { updateDeliveryNotes } from '../order/orderModifiers';
import { orderIdOf } from '../order/orderResponses';
import {
  type OrderTerms,
  getErrorForInvalidCoupon,
  getErrorsForLosses,
  requireSameTerms,
  termsOf,
} from '../order/orderRules';
import { checkPayments } from '../payments/unsettledPayment';
import {
  choose,
  setCheckoutErrorNotification,
  setCheckoutStoreStatus,
} from '../state/checkoutActions';
import { CheckoutError } from '../state/checkoutError';
import {
  CheckoutStatuses,
  CheckoutValidationErrors,
  type ConfirmedPayment,
  type DeliveryNotes,
  type Tracked,
} from '../state/checkoutRecords';
import {
  selectCheckoutOrderDetails,
  selectDeliveryTimeSlot,
  selectDeliveryType,
} from '../state/checkoutSelectors';
import { createOrderThunk } from '../state/createOrderThunk';
import { selectSavedDeliveryNotes } from '../state/derivedSelectors';
import { confirmedPaymentOf, withPayment } from './confirmedPayment';
import { isSecurityCodeMissing, selectMissingChoices } from './validateCheckout';

/**
 * Saves the delivery notes; `checkoutStateListener` then validates and processes the order. Nothing
 * here guards against a second call, so the screen disables its button.
 *
 * Resolves without a `payment` when this order, or an earlier one with the same products, turns out to
 * be paid. A paid order refuses changes, and a customer who saw such a failure would order a second time.
 * While an earlier attempt is pending, another method cannot pay the order.
 */
export const confirmCheckout = createOrderThunk<
  { confirmed: OrderTerms; payment?: ConfirmedPayment; paidOrderId?: string },
  DeliveryNotes,
  { rejectValue: CheckoutValidationErrors[] }
>(
  'checkout/confirm',
  async ({ aptNumber, riderNotes }, { dispatch, getState, rejectWithValue }) => {
    const state = getState();
    // Read before the notes are saved, as the response replaces the order that the customer has seen.
    const confirmed = termsOf(selectCheckoutOrderDetails(state));
    const payment = confirmedPaymentOf(state);
    // A slot that the server has preselected counts as chosen from now on.
    const { slotId, slotStart, slotEnd } = selectDeliveryTimeSlot(state) ?? {};
    if (slotId) {
      const slot = { slotId, slotStart: slotStart ?? undefined, slotEnd: slotEnd ?? undefined };
      dispatch(choose({ delivery: slot }));
    }
    const check = { orderId: orderIdOf(state), status: CheckoutStatuses.VALIDATING_CHECKOUT };
    const earlier = await dispatch(checkPayments(check)).unwrap();
    if (earlier?.progress === 'pending') {
      return rejectWithValue([CheckoutValidationErrors.PAYMENT_PENDING]);
    }
    if (earlier) return { confirmed, paidOrderId: earlier.orderId };
    const saved = selectSavedDeliveryNotes(state);
    // Notes that the customer has deleted are sent too, or the rider would still get them.
    const notes = [aptNumber, riderNotes, saved.aptNumber, saved.riderNotes];
    if (notes.every((note) => !note.trim())) return { confirmed, payment };
    const status = CheckoutStatuses.UPDATING_DELIVERY_NOTES;
    const outcome = await dispatch(updateDeliveryNotes({ aptNumber, riderNotes, status }));
    if (!updateDeliveryNotes.fulfilled.match(outcome)) {
      throw new Error('Confirmation of checkout failed error: Delivery notes could not be updated');
    }
    const { notes: savedNotes } = termsOf(selectCheckoutOrderDetails(getState()));
    return { confirmed: { ...confirmed, notes: savedNotes }, payment };
  },
);

/** The last check before payment: the store's opening, stock, slot and security code. */
export const validateCheckoutConfirmation = createOrderThunk<
  undefined,
  Tracked<{ confirmed: OrderTerms; payment: ConfirmedPayment }>,
  { rejectValue: CheckoutValidationErrors[] }
>(
  'checkout/validateConfirmation',
  async ({ confirmed, payment }, { dispatch, getState, rejectWithValue }) => {
    const state = withPayment(getState(), payment);
    const { lat, lng } = selectDeliveryAddressLatLng(state);
    const isScheduled = selectDeliveryType(state) === DeliveryType.Scheduled;
    const response = await fetchCheckoutHubDataByCoordinatesFromHubConfig(lat, lng).catch(
      (error: unknown) => {
        // Only an order for now needs an open store.
        if (!isScheduled) throw error;
      },
    );
    // Without a hub in the response, the order's own validation says whether it can be delivered.
    const isClosed = response?.data?.hubByCoordinates?.state === HubState.Closed;
    if (isClosed && !isScheduled) {
      dispatch(setCheckoutStoreStatus(HubState.Closed));
      throw new CheckoutError('storeClosed');
    }

    const outcome = await dispatch(validateOrder({ status: CheckoutStatuses.VALIDATING_ORDER }));
    if (!validateOrder.fulfilled.match(outcome) || !outcome.payload) {
      throw new Error('The order could not be validated');
    }
    const { order } = outcome.payload;
    if (getErrorForInvalidCoupon(order)) {
      dispatch(
        setCheckoutErrorNotification(currentIntl.formatMessage(checkoutMessages.couponLost)),
      );
    }
    const errors = [
      ...getErrorsForLosses(confirmed, outcome.payload),
      isSecurityCodeMissing(state) ? CheckoutValidationErrors.VALID_CVV_MISSING : undefined,
    ].filter((error) => error !== undefined);
    if (errors.length > 0) return rejectWithValue(errors);
    requireSameTerms(confirmed, order);
    if (selectMissingChoices(getState()).length > 0) throw new CheckoutError('orderChanged');
    return undefined;
  },
);
