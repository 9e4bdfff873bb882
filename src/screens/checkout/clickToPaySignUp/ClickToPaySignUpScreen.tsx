import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { useRouteParams } from '@/navigation/useRouteParams';
import { buildSettings } from '@/platform/buildSettings';
import { KeyboardAvoidingView } from '@/platform/device/KeyboardAvoidingView';
import { CloseButton, Screen } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';
import { ClickToPayWebView } from '../ClickToPayWebView';
import { FinishOrderOnAppFooter } from './FinishOrderOnAppFooter';
import { useClickToPayWebViewOnNavigationStateChange } from './useClickToPayWebViewOnNavigationStateChange';

const getWebViewSource = (brand: string) => ({
  uri: brand === 'Mastercard' ? buildSettings.MASTERCARD_CTP_URL : buildSettings.VISA_CTP_URL,
});

/** A card scheme's own sign-up for Click to Pay. */
export function ClickToPaySignUpScreen() {
  const params = useRouteParams<'ClickToPaySignUpScreen'>();
  return <ClickToPaySignUpContainer brand={params.brand} />;
}

function ClickToPaySignUpContainer({ brand }: { brand: string }) {
  const { top, bottom } = useSafeAreaInsets();
  const close = useCloseSheet();
  const { isOutsideInternalFlow, addCreditCardFlowEnded, onNavigationStateChange } =
    useClickToPayWebViewOnNavigationStateChange();

  return (
    <Screen
      backgroundColor={Colors.backgroundPrimary100}
      style={{ paddingTop: top, paddingBottom: bottom }}
    >
      <View style={styles.bar}>
        <CloseButton onPress={close} style={styles.close} />
      </View>
      <KeyboardAvoidingView style={Styles.flex1}>
        <ClickToPayWebView
          source={getWebViewSource(brand)}
          startInLoadingState
          onNavigationStateChange={onNavigationStateChange}
        />
      </KeyboardAvoidingView>
      {isOutsideInternalFlow && addCreditCardFlowEnded && <FinishOrderOnAppFooter />}
    </Screen>
  );
}

const styles = StyleSheet.create({
  bar: { ...Styles.alignEnd, padding: vp(8) },
  close: { borderWidth: 0, backgroundColor: Colors.backgroundPrimary100 },
});
