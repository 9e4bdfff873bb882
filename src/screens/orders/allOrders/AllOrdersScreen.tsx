import { Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { ScreenStyles } from '@/navigation/tabBarLayout';
import { Screen } from '@/ui';
import { Typography } from '@/ui/theme';
import { historyMessages } from '../historyMessages';
import { OrderHistoryListContainer } from './OrderHistoryListContainer';

export function AllOrdersScreen() {
  const { top } = useSafeAreaInsets();

  return (
    <Screen testID="all-orders-screen" style={{ paddingTop: top }}>
      <AllOrdersHeaderContainer />
      <OrderHistoryListContainer />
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
