import { useIsFocused, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import { useOrderHistoriesQuery } from '@/api/operations.generated';
import {
  type HistoricalOrder,
  parseAndValidateHistoricalOrders,
  sortOrderHistoryInPlace,
} from '@/api/parsers/orders/orderHistory';
import { selectCurrencyOfCountry } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { usePoll } from '@/lib/usePoll';
import type { OrdersStackParamList, RootStackParamList } from '@/navigation/routes';
import { ScreenStyles, TOAST_BOTTOM_OFFSET } from '@/navigation/tabBarLayout';
import { useOnFocus } from '@/navigation/useOnFocus';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import {
  selectActiveOrdersList,
  selectActiveOrdersLoading,
  selectAreActiveOrdersOutdated,
  selectOrdersDueInHistory,
} from '@/orders/active/activeOrdersSelectors';
import { loadActiveOrders } from '@/orders/active/loadActiveOrders';
import { LoggedIn } from '@/session/LoggedIn';
import { useAppDispatch, useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { LoadedContent, NoveltyBadge } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { OrderHistoryEmptyListContainer } from '../history/OrderHistoryEmptyListContainer';
import {
  ActiveOrderPreviewCardContainer,
  OrderPreviewCardContainer,
} from '../history/OrderPreviewCardContainer';
import { type ListedOrder, fullIdOf, isOrderDetailsData } from '../history/orderRecords';
import { OutdatedNotice } from '../status/OutdatedNotice';
import { OrderHistoryListLoader } from './OrderHistoryListLoader';

type Navigation = NativeStackNavigationProp<OrdersStackParamList & RootStackParamList>;

const fromScreen = 'AllOrdersScreen';
/** How often the history is asked for while an order that has ended is missing there. */
const HISTORY_POLL_MS = 20_000;
/** The history may never list an order: it has only the newest ones, and leaves out what it cannot read. */
const MAX_HISTORY_WAIT_MS = 5 * 60_000;

interface OrderSection {
  key: string;
  type: 'instant' | 'scheduled' | 'history';
  title: string;
  data: ListedOrder[];
}

export function OrderHistoryListContainer() {
  // Signing out unmounts the list, and with it the last customer's response.
  return (
    <LoggedIn fallbackComponent={<OrderHistoryEmptyListContainer />}>
      <OrderList />
    </LoggedIn>
  );
}

function OrderList() {
  const t = useText();
  const { navigate } = useNavigation<Navigation>();
  const { history, awaitedOrders, ...request } = useOrderHistory();
  const sections = useSections(history, awaitedOrders);
  const areActiveOrdersLoading = useAppSelector(selectActiveOrdersLoading);
  const areActiveOrdersOutdated = useAppSelector(selectAreActiveOrdersOutdated);
  const showsHistory = useFeatureFlag('orderHistory');

  const openPastOrder = (historicalOrder: HistoricalOrder) => {
    AnalyticsService.trackPastOrderClicked();
    navigate('PastOrderScreen', { historicalOrder, fromScreen });
    AnalyticsService.trackPastOrderScreenViewed();
  };
  const openActiveOrder = (order: ActiveOrder) =>
    navigate('OrderScreen', { orderId: fullIdOf(order), fromScreen });

  return (
    <LoadedContent
      isLoading={request.isLoading || areActiveOrdersLoading}
      error={request.error ?? areActiveOrdersOutdated}
      isEmpty={sections.length === 0}
      onRetry={request.retry}
      loader={<OrderHistoryListLoader />}
      empty={<OrderHistoryEmptyListContainer />}
      failureText={t("We couldn't load your orders")}
      failureIcon="empty-cart-icon"
    >
      <SectionList<ListedOrder, OrderSection>
        sections={sections}
        keyExtractor={fullIdOf}
        stickySectionHeadersEnabled={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={ScreenStyles.tabBarBottomScreenPadding}
        renderSectionHeader={({ section }) => (
          <View style={styles.header}>
            <Text role="heading" style={Typography.hero2}>
              {section.title}
            </Text>
            {section.type === 'scheduled' && <NoveltyBadge />}
          </View>
        )}
        renderItem={({ item }) => (
          <View style={styles.item}>
            {isOrderDetailsData(item) ? (
              <ActiveOrderPreviewCardContainer order={item} onPress={openActiveOrder} />
            ) : (
              <OrderPreviewCardContainer order={item} onPress={openPastOrder} />
            )}
          </View>
        )}
        ListFooterComponent={
          <LoadedContent
            {...request}
            isEmpty={showsHistory && !history}
            onRetry={request.retry}
            loader={<OrderHistoryListLoader numberOfCards={3} />}
            failureText={t("We couldn't load your past orders")}
          />
        }
      />
      <OutdatedNotice isOutdated={areActiveOrdersOutdated} bottom={TOAST_BOTTOM_OFFSET} />
    </LoadedContent>
  );
}

/** The orders that have ended. `awaitedOrders` are those of them that the history does not have yet. */
function useOrderHistory() {
  const dispatch = useAppDispatch();
  const currencyOf = useAppSelector(selectCurrencyOfCountry);
  const { data, error, loading, refetch } = useOrderHistoriesQuery({
    fetchPolicy: 'network-only',
    refetchOnFocus: true,
  });
  const history = useMemo(
    () => data && sortOrderHistoryInPlace(parseAndValidateHistoricalOrders(data, currencyOf)),
    [data, currencyOf],
  );

  // Home polls them, but only while it knows of any: one may have been placed on another phone.
  useOnFocus(() => void dispatch(loadActiveOrders()));

  const endedOrders = useAppSelector(selectOrdersDueInHistory);
  const missingOrders = endedOrders.filter((order) => !isIn(history, order));
  const missingIds = missingOrders.map(fullIdOf).join();
  const [givenUpIds, setGivenUpIds] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setGivenUpIds(missingIds), MAX_HISTORY_WAIT_MS);
    return () => clearTimeout(timer);
  }, [missingIds]);
  const awaitedOrders = missingOrders.filter((order) => !givenUpIds.includes(fullIdOf(order)));
  const isAwaiting = useIsFocused() && awaitedOrders.length > 0;
  const load = useEffectEvent(() => void refetch());
  useEffect(() => {
    if (isAwaiting) load();
  }, [isAwaiting]);
  usePoll(() => void refetch(), isAwaiting ? HISTORY_POLL_MS : null);

  return {
    history,
    awaitedOrders,
    isLoading: loading && !history,
    error,
    retry: () => {
      void refetch();
      void dispatch(loadActiveOrders());
    },
  };
}

const isIn = (history: HistoricalOrder[] = [], order: ActiveOrder) =>
  history.some(({ orderId }) => orderId === fullIdOf(order));

/** Each order is in one section: until the history has it, it counts as in progress. */
function useSections(
  history: HistoricalOrder[] | undefined,
  awaitedOrders: ActiveOrder[],
): OrderSection[] {
  const t = useText();
  const { instantOrders, scheduledOrders } = useAppSelector(selectActiveOrdersList);
  const showsHistory = useFeatureFlag('orderHistory');
  const isOpen = (order: ActiveOrder) => !isIn(history, order);
  const sections: Omit<OrderSection, 'key'>[] = [
    {
      type: 'instant',
      title: t('In progress'),
      data: [...instantOrders.filter(isOpen), ...awaitedOrders],
    },
    {
      type: 'scheduled',
      title: t('Scheduled'),
      data: scheduledOrders.filter(isOpen),
    },
    {
      type: 'history',
      title: t('Completed'),
      data: (showsHistory && history) || [],
    },
  ];
  return sections
    .filter(({ data }) => data.length > 0)
    .map((section) => ({ ...section, key: section.type }));
}

const styles = StyleSheet.create({
  header: {
    ...Styles.rowCenterItems,
    gap: vp(8),
    marginHorizontal: vp(18),
    paddingVertical: vp(12),
  },
  item: { marginHorizontal: vp(18), marginBottom: vp(12) },
});
