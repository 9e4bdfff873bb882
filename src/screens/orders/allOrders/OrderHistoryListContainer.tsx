import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useMemo } from 'react';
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
import type { OrdersStackParamList, RootStackParamList } from '@/navigation/routes';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import {
  selectActiveOrdersList,
  selectActiveOrdersLoading,
} from '@/orders/active/activeOrdersSelectors';
import { IS_ANDROID } from '@/platform/constants';
import { LoggedIn } from '@/session/LoggedIn';
import { useAppSelector } from '@/state/access';
import { useFeatureFlag } from '@/state/flags/featureFlagHooks';
import { LoadedContent, NoveltyBadge } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';
import { OrderHistoryEmptyListContainer } from '../history/OrderHistoryEmptyListContainer';
import {
  ActiveOrderPreviewCardContainer,
  OrderPreviewCardContainer,
} from '../history/OrderPreviewCardContainer';
import { type ListedOrder, fullIdOf, isOrderDetailsData } from '../history/orderRecords';
import { OrderHistoryListLoader } from './OrderHistoryListLoader';

type Navigation = NativeStackNavigationProp<OrdersStackParamList & RootStackParamList>;

const fromScreen = 'AllOrdersScreen';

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
  const { history, isLoading, error, retry } = useOrderHistory();
  const sections = useSections(history);

  const openPastOrder = (historicalOrder: HistoricalOrder) => {
    AnalyticsService.trackPastOrderClicked();
    navigate('PastOrderScreen', { historicalOrder, fromScreen });
    AnalyticsService.trackPastOrderScreenViewed();
  };
  const openActiveOrder = (order: ActiveOrder) =>
    navigate('OrderScreen', { orderId: fullIdOf(order), fromScreen });

  return (
    <LoadedContent
      isLoading={isLoading}
      error={error}
      isEmpty={isLoading || sections.length === 0}
      onRetry={retry}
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
      />
    </LoadedContent>
  );
}

function useOrderHistory() {
  const currencyOf = useAppSelector(selectCurrencyOfCountry);
  const areActiveOrdersLoading = useAppSelector(selectActiveOrdersLoading);
  const { data, error, loading, refetch } = useOrderHistoriesQuery({
    fetchPolicy: 'network-only',
    refetchOnFocus: true,
  });

  const history = useMemo(
    () => sortOrderHistoryInPlace(parseAndValidateHistoricalOrders(data, currencyOf)),
    [data, currencyOf],
  );
  const isLoading = IS_ANDROID ? loading || areActiveOrdersLoading : loading && !data;
  return { history, isLoading, error, retry: () => void refetch() };
}

function useSections(history: HistoricalOrder[]): OrderSection[] {
  const t = useText();
  const { instantOrders, scheduledOrders } = useAppSelector(selectActiveOrdersList);
  const showsHistory = useFeatureFlag('orderHistory');
  const sections: Omit<OrderSection, 'key'>[] = [
    {
      type: 'instant',
      title: t('In progress'),
      data: instantOrders,
    },
    {
      type: 'scheduled',
      title: t('Scheduled'),
      data: scheduledOrders,
    },
    {
      type: 'history',
      title: t('Completed'),
      data: showsHistory ? history : [],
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
