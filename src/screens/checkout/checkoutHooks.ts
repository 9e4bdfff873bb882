import type { CheckoutStatuses, CheckoutValidationErrors } from '@/checkout/state/checkoutRecords';
import {
  selectHasCheckoutValidationError,
  selectIsCheckoutLoading,
} from '@/checkout/state/derivedSelectors';
import { useAppSelector } from '@/state/access';

export const useIsAnyInFlight = (statuses: CheckoutStatuses[]) =>
  useAppSelector((state) => selectIsCheckoutLoading(state, statuses));

export const useHasValidationError = (error: CheckoutValidationErrors) =>
  useAppSelector((state) => selectHasCheckoutValidationError(state, error));
