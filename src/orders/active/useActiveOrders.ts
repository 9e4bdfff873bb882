import { NetworkStatus } from '@apollo/client';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { useQuery } from '@/api/client/queryHooks';
import { ActiveOrdersDocument, type ActiveOrdersQuery } from '@/api/operations.generated';
import { checkOrderStatus } from '@/api/parsers/orders/orderState';
import { useCurrencyLocalizer } from '@/i18n/currency';
import { ignoreFailure } from '@/lib/ignoreFailure';
import { isEqual } from '@/lib/keepUnchanged';
import { getState, useAppDispatch, useAppSelector } from '@/state/access';
import { OrderState } from '@/state/enums/enumerations';
import { selectIsLoggedIn } from '@/state/session/sessionSelectors';
import { selectActiveOrdersMap, selectPollInterval } from './activeOrdersSelectors';
import { setActiveOrdersLoading, setActiveOrdersMap } from './activeOrdersSlice';
import { fetchActiveOrderDetails } from './fetchActiveOrderDetails';

type Rows = NonNullable<ActiveOrdersQuery['getUserActiveOrders']>;

/** Keeps the customer's orders in progress in the store, polling while there are any. */
export function useActiveOrders(): void {
  const dispatch = useAppDispatch();
  const intl = useIntl();
  const formatMoney = useCurrencyLocalizer();
  const rows = useActiveOrderRows();

  useEffect(() => {
    if (!rows) return;
    const activeOrdersList = rows.map((row) => ({
      orderStatus: checkOrderStatus(row) ?? OrderState.Pending,
      orderId: row.orderId ?? '',
      totalAmount: formatMoney(Number(row.totalAmount ?? 0)),
      estimatedArrivalTime: row.estimatedArrivalTime
        ? intl.formatTime(row.estimatedArrivalTime, { hour: 'numeric', minute: '2-digit' })
        : '',
    }));
    dispatch(setActiveOrdersMap({ activeOrdersList }));
    for (const { orderId } of activeOrdersList) void dispatch(fetchActiveOrderDetails({ orderId }));
  }, [dispatch, rows, intl, formatMoney]);
}

/**
 * The last successful response for this customer. It keeps its identity until its content changes,
 * because each `setActiveOrdersMap` drops the orders' details.
 */
function useActiveOrderRows(): Rows | undefined {
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const pollInterval = useAppSelector(selectPollInterval);
  // Not the query's `data`, which outlives a sign-out.
  const [rows, setRows] = useState<Rows>();
  if (rows && !isLoggedIn) setRows(undefined);
  // After a failure there may be orders, and nothing else asks until home is focused again.
  const [hasFailed, setHasFailed] = useState(false);

  const { loading, networkStatus, refetch } = useQuery(ActiveOrdersDocument, {
    fetchPolicy: 'no-cache',
    skip: !isLoggedIn,
    pollInterval: rows?.length || hasFailed ? pollInterval : 0,
    onError: () => setHasFailed(true),
    onCompleted: ({ getUserActiveOrders }) => {
      setHasFailed(false);
      const next = getUserActiveOrders ?? [];
      // The order screen adds its order to the store, and that may have ended before it was listed.
      const hasUnlistedOrder = Object.keys(selectActiveOrdersMap(getState())).some(
        (id) => !next.some(({ orderId }) => orderId === id),
      );
      setRows((previous) => (!hasUnlistedOrder && isEqual(previous, next) ? previous : [...next]));
    },
  });

  useFocusEffect(
    useCallback(() => {
      if (isLoggedIn) ignoreFailure(refetch());
    }, [isLoggedIn, refetch]),
  );
  // A poll must not replace the orders list with its skeleton.
  const isLoading = loading && networkStatus !== NetworkStatus.poll;
  useEffect(() => {
    dispatch(setActiveOrdersLoading(isLoading));
  }, [dispatch, isLoading]);

  return rows;
}
