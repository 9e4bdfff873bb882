import { useEffect, useEffectEvent, useMemo, useRef } from 'react';
import { useOrderHistoriesQuery } from '@/api/operations.generated';
import { parseAndValidateHistoricalOrders } from '@/api/parsers/orders/orderHistory';
import { OrderState } from '@/api/parsers/orders/orderState';
import { selectCurrencyOfCountry } from '@/i18n/currency';
import { useMustRatingWait, useIsRatingFlowOpen } from '@/navigation/orderRatingRoute';
import { selectOrder } from '@/orders/rating/orderRatingSelectors';
import { setOrder } from '@/orders/rating/orderRatingSlice';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { OrderRatingStatus } from '@/state/schemaEnums.generated';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';

const POLL_INTERVAL_MS = 60_000;
const variables = { first: 1, filter: { status: OrderState.Fulfilled, lastNrOfDays: 30 } };

/** Asks the customer, once, to rate their newest delivered order. */
export function useOrderRatingController(openRatingFlow: () => void): void {
  const dispatch = useAppDispatch();
  const candidate = useNewestDeliveredOrder();
  const mustWait = useMustRatingWait();
  const isFlowOpen = useIsRatingFlowOpen();
  const heldOrderId = useAppSelector(selectOrder)?.orderId;

  // The last response says "Unrated" until the stars are sent, and for up to a minute after a
  // dismissal.
  const shownOrderIds = useRef(new Set<string>());
  useEffect(() => {
    if (isFlowOpen && heldOrderId) shownOrderIds.current.add(heldOrderId);
  }, [isFlowOpen, heldOrderId]);

  const open = useEffectEvent(openRatingFlow);
  useEffect(() => {
    // While the flow is open, `setOrder` would replace the order that is being rated.
    if (candidate?.rating.status !== OrderRatingStatus.Unrated || isFlowOpen) return;
    if (shownOrderIds.current.has(candidate.orderId)) return;
    dispatch(setOrder(candidate));
    if (!mustWait) open();
  }, [candidate, isFlowOpen, mustWait, dispatch]);
}

function useNewestDeliveredOrder() {
  const currencyOf = useAppSelector(selectCurrencyOfCountry);
  const isEnabled = useFeatureFlag('orderRating');
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { data } = useOrderHistoriesQuery({
    variables,
    skip: !isEnabled || !isLoggedIn,
    fetchPolicy: 'network-only',
    pollInterval: POLL_INTERVAL_MS,
  });
  return useMemo(() => parseAndValidateHistoricalOrders(data, currencyOf)[0], [data, currencyOf]);
}
