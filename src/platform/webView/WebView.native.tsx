import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './webViewTypes';

/** Without `onError` the library prints the failed address, which may hold a payment session. */
const keepOutOfConsole = () => undefined;

export function WebView(props: WebViewProps) {
  return <NativeWebView {...props} onError={keepOutOfConsole} />;
}
