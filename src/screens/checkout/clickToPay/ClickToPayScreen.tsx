import { StyleSheet } from 'react-native';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { Sheet } from '@/ui';
import { Colors, vp } from '@/ui/theme';
import { ClickToPayContainer } from './ClickToPayContainer';
import { ClickToPayScreenNavigationProvider } from './ClickToPayScreenNavigation';

/** Completes an order's pending Click to Pay payment on the provider's page. */
export function ClickToPayScreen() {
  const { orderId, adyenSession } = useRouteParams<'ClickToPayScreen'>();
  const closeSheet = useCloseSheet();
  return (
    <ClickToPayScreenNavigationProvider>
      <Sheet
        hideHandle
        disableSwipeToClose
        scrollEnabled={false}
        headerContainerStyle={styles.header}
        onClose={closeSheet}
      >
        <ClickToPayContainer orderId={orderId} adyenSession={adyenSession} />
      </Sheet>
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
