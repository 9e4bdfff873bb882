import { type RouteProp, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { RootStackParamList } from '@/navigation/routes';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { ClickToPayContainer } from './ClickToPayContainer';
import { ClickToPayScreenNavigationProvider } from './ClickToPayScreenNavigation';

/** Completes an order's pending Click to Pay payment on the provider's page. */
export function ClickToPayScreen() {
  const { orderId, adyenSession } =
    useRoute<RouteProp<RootStackParamList, 'ClickToPayScreen'>>().params;
  const closeSheet = useCloseSheet();
  return (
    <ClickToPayScreenNavigationProvider>
      <FlatListModalWrapper
        hideHandle
        disableSwipeToClose
        scrollEnabled={false}
        removeDefaultPadding
        withKeyboardAvoidingView
        headerContainerStyle={styles.header}
        onClose={closeSheet}
        data={[<ClickToPayContainer key="page" orderId={orderId} adyenSession={adyenSession} />]}
      />
    </ClickToPayScreenNavigationProvider>
  );
}

const styles = StyleSheet.create({
  header: {
    paddingBottom: vp(16),
    borderBottomWidth: 1,
    borderBottomColor: Colors.borderNeutralMain,
  },
});
