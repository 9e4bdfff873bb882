import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '@/i18n/useText';
import { useOnFocus } from '@/navigation/useOnFocus';
import { useLoginStateChanged } from '@/state/session/useLoginStateChanged';
import { PageHeader, Screen } from '@/ui';
import { historyMessages } from '../historyMessages';
import { OrderHistoryListContainer } from './OrderHistoryListContainer';

export function AllOrdersScreen() {
  const { top } = useSafeAreaInsets();
  const navigation = useNavigation();
  const [hasSessionEnded, setHasSessionEnded] = useState(false);
  useLoginStateChanged((isLoggedIn) => setHasSessionEnded(!isLoggedIn));
  // The tab goes with the session; the menu offers to sign in again.
  useOnFocus(() => {
    setHasSessionEnded(false);
    navigation.navigate('BottomTabNavigator', { screen: 'User' });
  }, hasSessionEnded);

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
