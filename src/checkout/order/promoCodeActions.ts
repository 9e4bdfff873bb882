import { mutateAddVoucher, mutateRemoveVoucher } from '@/api/services/order';
import { PromoCodeErrors } from '@/cart/vouchers/promoCodeErrors';
import {
  type PromotionError,
  findMaxCapValueFromErrorMessages,
  findOfType,
} from '@/cart/vouchers/voucherMessages';
import { currentIntl } from '@/i18n/currentIntl';
import { validateAndParseJson } from '@/lib/json';
import { getCheckoutPromoCodeError } from '../checkoutMessages';
import type { OrderResponse, Tracked } from '../state/checkoutRecords';
import { createOrderChange } from '../state/createOrderThunk';
import { orderIdOf, requireSuccess } from './orderResponses';

export interface PromoCodeRejection {
  /** One of `PromoCodeErrors`. */
  errorType: string;
  errorMessage: string;
  maxCapValueFromError?: number;
}

const unknownRejection = (): PromoCodeRejection => ({
  errorType: PromoCodeErrors.UNKNOWN_ERROR,
  errorMessage: getCheckoutPromoCodeError(currentIntl),
});

/** The message of a refusal is the promotion engine's list of errors, as JSON text. */
function parseRejection(message?: string): PromoCodeRejection {
  const errors = validateAndParseJson(message);
  if (!Array.isArray(errors)) return unknownRejection();
  const maxCapValueFromError = findMaxCapValueFromErrorMessages(errors);
  const errorMessage = findOfType<PromotionError>(errors, 'error')?.details;
  if (errorMessage) {
    return { errorType: PromoCodeErrors.TALON_ONE_ERROR, errorMessage, maxCapValueFromError };
  }
  const coded = findOfType<PromotionError>(errors, 'internal error');
  if (!coded) return unknownRejection();
  return {
    errorType: coded.title || PromoCodeErrors.UNKNOWN_ERROR,
    errorMessage: getCheckoutPromoCodeError(currentIntl, coded.title),
    maxCapValueFromError,
  };
}

export const addPromoCode = createOrderChange<
  OrderResponse,
  Tracked<{ promoCode: string }>,
  { rejectValue: PromoCodeRejection }
>('checkout/addPromoCode', async ({ promoCode }, { getState, rejectWithValue }) => {
  const { data, errors } = await mutateAddVoucher(orderIdOf(getState()), promoCode);
  const response = data?.addVoucher;
  if (response?.status === 'SUCCESS' && !errors?.length) return response;
  return rejectWithValue(parseRejection(errors?.[0]?.message));
});

/** `promoCode` is for analytics only. */
export const removePromoCode = createOrderChange(
  'checkout/removePromoCode',
  async (_: Tracked<{ promoCode: string }>, { getState }) => {
    const { data } = await mutateRemoveVoucher(orderIdOf(getState()));
    return requireSuccess(data?.removeVoucher, 'Voucher remove failed with error: ');
  },
);
