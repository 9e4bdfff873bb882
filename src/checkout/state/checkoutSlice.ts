import {
  type ActionReducerMapBuilder,
  createSlice,
  isAnyOf,
  isAsyncThunkAction,
  isFulfilled,
  isPending,
} from '@reduxjs/toolkit';
import { currentIntl } from '@/i18n/currentIntl';
import { HubState } from '@/state/schemaEnums.generated';
import { setIsLoggedIn } from '@/state/session/sessionSlice';
import { isOfLegalAge } from '@/state/user/isOfLegalAge';
import { addCard, deleteCard } from '../cards/cardActions';
import { checkoutMessages } from '../checkoutMessages';
import { confirmCheckout, validateCheckoutConfirmation } from '../confirmation/confirmationActions';
import { process3dsResult, processOrder } from '../confirmation/processingActions';
import { updateBirthDate, updateUser } from '../order/customerActions';
import { checkIsFirstOrder, getCheckoutDeliverySlots } from '../order/orderLoads';
import {
  addFreeDeliveryToken,
  addPoints,
  applyRefundWallet,
  checkoutOrderModifierThunks,
  removeFreeDeliveryToken,
  removePoints,
  removeRefundWallet,
  setCheckoutOrderInstantDelivery,
  setCheckoutOrderScheduledDelivery,
  setTip,
} from '../order/orderModifiers';
import { isAgeVerificationRequired } from '../order/orderRules';
import { addPromoCode, removePromoCode } from '../order/promoCodeActions';
import {
  checkApplePayReadyToPay,
  checkGPayReadyToPay,
  getAvailablePaymentMethods,
  setDefaultPaymentMethod,
} from '../payments/paymentMethodActions';
import { methodIdOf } from '../payments/paymentMethodList';
import { pollPaymentStatus } from '../payments/pollPaymentStatus';
import { checkPayments } from '../payments/unsettledPayment';
import { isCriticalCheckoutError } from '../payments/wallets';
import * as actions from './checkoutActions';
import {
  type CheckoutPaymentMethod,
  type CheckoutState,
  CheckoutValidationErrors,
} from './checkoutRecords';

const initialState: CheckoutState = {
  order: {},
  orderedCart: { cart: {}, isPlus: false },
  purchase: { owner: '', isPlus: false, choices: {} },
  checkoutStatus: [],
  validationErrors: [],
  ageVerificationConsentChecked: false,
  storeStatus: HubState.Open,
  mobilePayments: { GPay: { isReadyToPay: false }, APay: { isReadyToPay: false } },
  availablePaymentMethods: { savedCards: [], paymentMethods: [] },
  availableDeliverySlots: [],
  hasPromoErrors: false,
};

const isTracked = isAsyncThunkAction(
  ...checkoutOrderModifierThunks,
  updateUser,
  updateBirthDate,
  validateCheckoutConfirmation,
  processOrder,
  checkPayments,
  pollPaymentStatus,
  process3dsResult,
  getAvailablePaymentMethods,
  getCheckoutDeliverySlots,
);

/** The changes of the order whose controls have no place for an error of their own. */
const isReportedByNotification = isAsyncThunkAction(
  setTip,
  addPoints,
  removePoints,
  addFreeDeliveryToken,
  removeFreeDeliveryToken,
  applyRefundWallet,
  removeRefundWallet,
  removePromoCode,
  setCheckoutOrderInstantDelivery,
  setCheckoutOrderScheduledDelivery,
);

function removeFirst<Value>(list: Value[], value: Value): void {
  const index = list.indexOf(value);
  if (index >= 0) list.splice(index, 1);
}

function selectMethod(
  state: CheckoutState,
  method: CheckoutPaymentMethod | undefined,
  isChosen: boolean,
): void {
  // A security code belongs to the card that it was typed for.
  const isSame = methodIdOf(method) === methodIdOf(state.selectedPaymentMethod);
  if (!isSame || !method?.needSecurityCode) state.selectedPaymentMethodCvv = undefined;
  state.selectedPaymentMethod = method;
  state.isMethodChosen = isChosen || (isSame && state.isMethodChosen);
  const text = currentIntl.formatMessage(checkoutMessages.methodLost);
  if (method && state.errorNotification === text) state.errorNotification = undefined;
}

type Builder = ActionReducerMapBuilder<CheckoutState>;

function addSetters(builder: Builder): void {
  builder
    // The saved cards stay for the next order. Otherwise, if they failed to load, another method would replace
    // the chosen card. Each country has its own cards.
    .addCase(actions.setCheckoutState, ({ purchase, availablePaymentMethods }, { payload }) => ({
      ...initialState,
      purchase,
      ...(availablePaymentMethods.currencyCode === payload.configuration?.currencyCode && {
        availablePaymentMethods,
      }),
      ...payload,
    }))
    .addCase(actions.clearCheckoutState, () => initialState)
    .addCase(actions.choose, ({ purchase }, { payload }) => {
      Object.assign(purchase.choices, payload);
      purchase.chosenAt = Date.now();
    })
    .addCase(actions.forgetChoices, ({ purchase }, { payload }) => {
      if (purchase.isPlus === payload.isPlus) purchase.choices = {};
    })
    .addCase(actions.updateCheckoutOrderDetails, (state, { payload }) => {
      state.order.details = payload;
    })
    .addCase(actions.setSelectedPaymentMethod, (state, { payload }) => {
      selectMethod(state, payload, true);
    })
    .addCase(actions.setSelectedPaymentMethodCvv, (state, { payload }) => {
      state.selectedPaymentMethodCvv = payload;
    })
    .addCase(actions.setAgeVerificationConsent, (state, { payload }) => {
      state.ageVerificationConsentChecked = payload;
    })
    .addCase(actions.setCheckoutConfiguration, (state, { payload }) => {
      state.configuration = payload;
    })
    .addCase(actions.setCheckoutValidationErrors, (state, { payload }) => {
      state.validationErrors = payload;
    })
    .addCase(actions.removeCheckoutValidationErrors, (state, { payload }) => {
      for (const error of payload) removeFirst(state.validationErrors, error);
    })
    .addCase(actions.setCheckoutStoreStatus, (state, { payload }) => {
      state.storeStatus = payload;
    })
    .addCase(actions.setCheckoutErrorNotification, (state, { payload }) => {
      state.errorNotification = payload;
    })
    // The order and the cards belong to the customer who leaves. So do the choices, but a customer
    // whose session has ended signs in again and goes on: `findPurchase` gives them to nobody else.
    .addCase(setIsLoggedIn, (state, { payload: isLoggedIn }) =>
      isLoggedIn ? state : { ...initialState, purchase: state.purchase },
    );
}

function addOutcomes(builder: Builder): void {
  builder
    .addCase(setDefaultPaymentMethod.fulfilled, (state, { payload }) => {
      selectMethod(state, payload, false);
    })
    .addCase(confirmCheckout.pending, (state) => {
      state.confirmedOrderId = state.order.details?.id;
    })
    .addCase(checkGPayReadyToPay.fulfilled, (state, { payload }) => {
      state.mobilePayments.GPay.isReadyToPay = payload;
    })
    .addCase(checkApplePayReadyToPay.fulfilled, (state, { payload }) => {
      state.mobilePayments.APay.isReadyToPay = payload;
    })
    .addCase(checkIsFirstOrder.fulfilled, (state, { payload }) => {
      state.isFirstOrder = payload;
    })
    .addCase(getAvailablePaymentMethods.pending, (state, { meta }) => {
      state.savedCardsRequestId = meta.requestId;
    })
    .addCase(getAvailablePaymentMethods.fulfilled, (state, { payload, meta }) => {
      if (state.savedCardsRequestId !== meta.requestId) return;
      const { storedPaymentMethods: savedCards, ...others } = payload;
      state.availablePaymentMethods = { savedCards, ...others };
      state.areSavedCardsCurrent = true;
    })
    .addCase(getAvailablePaymentMethods.rejected, (state, { meta }) => {
      if (state.savedCardsRequestId === meta.requestId) state.areSavedCardsCurrent = false;
    })
    // The list changes at once, since the reload that follows may fail.
    .addCase(addCard.fulfilled, ({ availablePaymentMethods: { savedCards } }, { payload }) => {
      if (!savedCards.some(({ id }) => id === payload.id)) savedCards.push(payload);
    })
    .addCase(deleteCard.fulfilled, (state, { meta: { arg } }) => {
      const { availablePaymentMethods, selectedPaymentMethod } = state;
      availablePaymentMethods.savedCards = availablePaymentMethods.savedCards.filter(
        ({ id }) => id !== arg.cardId,
      );
      if (selectedPaymentMethod?.id === arg.cardId) selectMethod(state, undefined, false);
    })
    .addCase(getCheckoutDeliverySlots.fulfilled, (state, { payload }) => {
      state.availableDeliverySlots = payload;
      state.areSlotsCurrent = true;
    })
    .addCase(getCheckoutDeliverySlots.rejected, (state) => {
      state.areSlotsCurrent = false;
    })
    .addCase(addPromoCode.rejected, (state, { payload }) => {
      state.hasPromoErrors = true;
      state.maxDiscountCap = payload?.maxCapValueFromError?.toString();
    })
    .addMatcher(isTracked, (state, { meta: { requestStatus, requestId, arg } }) => {
      if (requestStatus === 'pending') state.checkoutStatus.push({ requestId, status: arg.status });
      // By its ID: a request that was sent before this checkout must not end a newer one's entry.
      else state.checkoutStatus = state.checkoutStatus.filter((own) => own.requestId !== requestId);
    })
    .addMatcher(isReportedByNotification, (state, { meta }) => {
      const text = currentIntl.formatMessage(checkoutMessages.somethingWrong);
      if (meta.requestStatus === 'rejected') state.errorNotification = text;
      else if (meta.requestStatus === 'pending' && state.errorNotification === text) {
        state.errorNotification = undefined;
      }
    })
    .addMatcher(
      isPending(setCheckoutOrderInstantDelivery, setCheckoutOrderScheduledDelivery),
      (state) => {
        const text = currentIntl.formatMessage(checkoutMessages.slotLost);
        if (!state.errorNotification?.startsWith(text)) return;
        // The notice may go on with other choices that the order lacks.
        state.errorNotification = state.errorNotification.slice(text.length).trim() || undefined;
      },
    )
    .addMatcher(isFulfilled(...checkoutOrderModifierThunks), (state, { payload }) => {
      const { order, message, status } = payload ?? {};
      state.order = { details: order ?? state.order.details, message, status };
    })
    .addMatcher(isFulfilled(addPromoCode, removePromoCode), (state, { payload }) => {
      state.hasPromoErrors = false;
      state.maxDiscountCap = payload.order?.maxDiscountCap ?? undefined;
    })
    .addMatcher(
      isAnyOf(confirmCheckout.rejected, validateCheckoutConfirmation.rejected),
      (state, { payload }) => {
        if (payload) state.validationErrors = payload;
      },
    )
    .addMatcher(
      isAnyOf(
        confirmCheckout.rejected,
        validateCheckoutConfirmation.rejected,
        processOrder.pending,
      ),
      (state) => {
        state.confirmedOrderId = undefined;
      },
    )
    // A card payment can succeed twice: by its polling and by the bank's return link.
    .addMatcher(isFulfilled(processOrder, process3dsResult), (state, { payload }) => {
      if (state.orderProcessingResult?.nextScreen !== 'OrderScreen') {
        state.orderProcessingResult = payload;
      }
    })
    .addMatcher(
      isAnyOf(confirmCheckout.rejected, processOrder.rejected, process3dsResult.rejected),
      (state, { type, payload, error }) => {
        if (payload || !isCriticalCheckoutError(error.message)) return;
        if (error.code === 'resultUnknown') {
          state.validationErrors = [CheckoutValidationErrors.PAYMENT_PENDING];
          return;
        }
        const { methodLost, orderChanged, paymentFailed, somethingWrong } = checkoutMessages;
        const failure = type === processOrder.rejected.type ? paymentFailed : somethingWrong;
        const texts = new Map([
          ['orderChanged', orderChanged],
          ['methodLost', methodLost],
        ]);
        state.errorNotification = currentIntl.formatMessage(texts.get(error.code ?? '') ?? failure);
      },
    )
    .addMatcher(isFulfilled(updateBirthDate, updateUser), (state, { meta }) => {
      const { birthDate } = meta.arg;
      // The customer may have gone on to another order during the request.
      const isRestricted = isAgeVerificationRequired(state.order.details?.products);
      if (isRestricted && birthDate && !isOfLegalAge(birthDate)) {
        state.errorNotification = currentIntl.formatMessage(checkoutMessages.underAge);
      }
    });
}

export const checkoutSlice = createSlice({
  name: 'checkout',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    addSetters(builder);
    addOutcomes(builder);
  },
});
