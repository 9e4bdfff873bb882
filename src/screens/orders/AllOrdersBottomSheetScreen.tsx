import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { FlatListModalWrapper } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { OrderHistoryEmptyListContainer } from './history/OrderHistoryEmptyListContainer';
import { historyMessages } from './historyMessages';

/** What a guest sees in place of the Orders tab. */
export function AllOrdersBottomSheetScreen() {
  const t = useText();
  const { navigate } = useNavigation();
  const closeSheet = useCloseSheet();
  const close = () => void requestAnimationFrame(closeSheet);
  return (
    <FlatListModalWrapper
      headerTitle={t(historyMessages.orders)}
      headerAnimThreshold={0}
      removeDefaultPadding
      backgroundColor={Colors.backgroundPrimary50}
      contentContainerStyle={styles.sheet}
      onClose={close}
      onGoBack={close}
      data={[
        <OrderHistoryEmptyListContainer
          key="empty"
          style={Styles.paddingTop0}
          buttonContainerWrapperStyle={Styles.fullWidth}
          handleExploreCta={() => navigate('BottomTabNavigator', { screen: 'Explore' })}
        />,
      ]}
    />
  );
}

const styles = StyleSheet.create({ sheet: { minHeight: vp(475) } });
