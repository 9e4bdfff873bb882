import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './webViewTypes';

export function WebView(props: WebViewProps) {
  return <NativeWebView {...props} />;
}
