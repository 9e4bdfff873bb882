import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { HistoricalOrder } from '@/api/parsers/orders/orderHistory';
import { useText } from '@/i18n/useText';
import type { OrdersStackParamList, RootStackParamList } from '@/navigation/routes';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import type { ActiveOrder } from '@/orders/active/activeOrderRecords';
import { Screen } from '@/ui';
import { Typography } from '@/ui/theme';
import { fullIdOf } from '../history/orderRecords';
import { historyMessages } from '../historyMessages';
import { OrderHistoryListContainer } from './OrderHistoryListContainer';

type Navigation = NativeStackNavigationProp<OrdersStackParamList & RootStackParamList>;

const fromScreen = 'AllOrdersScreen';

export function AllOrdersScreen() {
  const { navigate } = useNavigation<Navigation>();
  const { top } = useSafeAreaInsets();

  const openPastOrder = (historicalOrder: HistoricalOrder) => {
    AnalyticsService.trackPastOrderClicked();
    navigate('PastOrderScreen', { historicalOrder, fromScreen });
    AnalyticsService.trackPastOrderScreenViewed();
  };
  const openActiveOrder = (order: ActiveOrder) =>
    navigate('OrderScreen', { orderId: fullIdOf(order), fromScreen });

  return (
    <Screen testID="all-orders-screen" style={{ paddingTop: top }}>
      <AllOrdersHeaderContainer />
      <OrderHistoryListContainer
        onPressOrder={openPastOrder}
        handleActiveOrderPress={openActiveOrder}
        listStyle={ScreenStyles.tabBarBottomScreenPadding}
      />
    </Screen>
  );
}

function AllOrdersHeaderContainer() {
  const t = useText();
  return (
    <View style={ScreenStyles.headerStyles}>
      <Text role="heading" numberOfLines={1} style={Typography.h1}>
        {t(historyMessages.orders)}
      </Text>
    </View>
  );
}
