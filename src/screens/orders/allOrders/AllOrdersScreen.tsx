import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { PageHeader, Screen } from '@/ui';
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
  return <PageHeader title={t(historyMessages.orders)} />;
}
