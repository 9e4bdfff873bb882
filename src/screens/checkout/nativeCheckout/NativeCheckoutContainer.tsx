import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { selectIsPaying } from '@/checkout/state/derivedSelectors';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { useKeyboard } from '@/platform/device/useKeyboard';
import { DeliveryEtaContainer } from '@/screens/cart';
import { useAppSelector } from '@/state/access';
import { useIsScheduledDeliveryEnabledForCoreOrPlus } from '@/state/hub/deliveryModes';
import { Styles, vp } from '@/ui/theme';
import { CheckoutConfirmationFooterView } from '../footer/CheckoutConfirmationFooterView';
import { CheckoutInventoryChangedDialog } from './notices/CheckoutInventoryChangedDialog';
import { CheckoutNotifications } from './notices/CheckoutNotifications';
import { CheckoutPendingPaymentDialog } from './notices/CheckoutPendingPaymentDialog';
import { CheckoutStoreClosedDialog } from './notices/CheckoutStoreClosedDialog';
import { useCheckoutSections } from './useCheckoutSections';
import { useFooterAction } from './useFooterAction';
import { useOrderProcessing } from './useOrderProcessing';
import { useScrollToFailingSection } from './useScrollToFailingSection';

interface NativeCheckoutContainerProps {
  /** From the bank's return link. */
  threeDsRedirectResult?: string;
}

export function NativeCheckoutContainer({ threeDsRedirectResult }: NativeCheckoutContainerProps) {
  const insets = useSafeAreaInsets();
  const canSchedule = useIsScheduledDeliveryEnabledForCoreOrPlus();
  const isFocused = useIsFocused();
  const { keyboardShown } = useKeyboard();
  const sections = useCheckoutSections();
  const { list, measureSection } = useScrollToFailingSection(sections.map(({ key }) => key));
  const continueToConfirmation = useFooterAction();
  const isPaying = useAppSelector(selectIsPaying);
  useOrderProcessing(threeDsRedirectResult);

  return (
    <KeyboardAvoidingView style={Styles.flex1}>
      {!canSchedule && <DeliveryEtaContainer />}
      <CheckoutStoreClosedDialog />
      <CheckoutInventoryChangedDialog />
      <CheckoutPendingPaymentDialog />
      <CheckoutNotifications />
      <ScrollView
        ref={list}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        // The order that is being paid can no longer change.
        style={[Styles.flex1, isPaying && Styles.inert]}
      >
        {sections.map(({ key, element }) => (
          <View key={key} onLayout={(event) => measureSection(key, event)}>
            {element}
          </View>
        ))}
      </ScrollView>
      {!(isFocused && keyboardShown) && (
        <View style={[styles.footer, { paddingBottom: Math.max(insets.bottom, vp(8)) }]}>
          <CheckoutConfirmationFooterView showFloatingTotal onPress={continueToConfirmation} />
        </View>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  footer: { paddingHorizontal: vp(16), paddingTop: vp(4) },
});
