import { StyleSheet, View } from 'react-native';
import { checkoutMessages } from '@/checkout/checkoutMessages';
import { useText } from '@/i18n/useText';
import { WebView } from '@/platform/webView/WebView';
import type { WebViewProps } from '@/platform/webView/webViewTypes';
import { RequestError } from '@/ui';
import { Colors, Styles, vp } from '@/ui/theme';

/** Shows a Click to Pay page, or a message in the customer's language when it fails to load. */
export function ClickToPayWebView(props: Omit<WebViewProps, 'accessibilityLabel' | 'renderError'>) {
  const t = useText();
  const renderError = () => (
    <View style={[StyleSheet.absoluteFill, styles.error]}>
      <RequestError text={t(checkoutMessages.somethingWrong)} />
    </View>
  );
  return <WebView {...props} accessibilityLabel="Click to Pay" renderError={renderError} />;
}

const styles = StyleSheet.create({
  error: { ...Styles.centerContent, padding: vp(16), backgroundColor: Colors.white },
});
