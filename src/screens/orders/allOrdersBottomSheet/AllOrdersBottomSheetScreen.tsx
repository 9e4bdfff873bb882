import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { Sheet } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { OrderHistoryEmptyListContainer } from '../history/OrderHistoryEmptyListContainer';
import { historyMessages } from '../historyMessages';

/** What a guest sees in place of the Orders tab. */
export function AllOrdersBottomSheetScreen() {
  const t = useText();
  const close = useCloseSheet();
  return (
    <Sheet
      title={t(historyMessages.orders)}
      backgroundColor={Colors.backgroundPrimary50}
      contentContainerStyle={styles.sheet}
      onClose={close}
    >
      <OrderHistoryEmptyListContainer
        style={Styles.paddingTop0}
        buttonContainerWrapperStyle={Styles.fullWidth}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ sheet: { minHeight: vp(475) } });
