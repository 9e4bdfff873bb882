import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface WebViewMessageEvent {
  nativeEvent: {
    data: string;
    /** The address of the page that posted the message; on some targets only its origin. */
    url: string;
  };
}

export interface WebViewProps {
  source: { uri: string };
  accessibilityLabel: string;
  scrollEnabled?: boolean;
  /** Shows a spinner until the first page has loaded. */
  startInLoadingState?: boolean;
  /** Any page that the view has moved to can post: the receiver must check `url`. */
  onMessage?: (event: WebViewMessageEvent) => void;
  onNavigationStateChange?: (state: { url: string }) => void;
  /** Covers a page that could not be loaded. Phones only: an iframe reports no failure. */
  renderError?: () => ReactElement;
  containerStyle?: StyleProp<ViewStyle>;
}
