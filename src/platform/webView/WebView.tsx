import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { WebViewProps } from './webViewTypes';

/** An iframe. Its page posts with `parent.postMessage`. */
export function WebView({
  source,
  accessibilityLabel,
  scrollEnabled = true,
  startInLoadingState = false,
  onMessage,
  onNavigationStateChange,
  containerStyle,
}: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setLoading] = useState(startInLoadingState);

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    const isFromFrame = sender !== null && sender === frame.current?.contentWindow;
    if (isFromFrame && typeof data === 'string')
      onMessage?.({ nativeEvent: { data, url: origin } });
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const reportLoad = () => {
    setLoading(false);
    // Null for a page of another origin, whose address the browser keeps secret.
    const url = frame.current?.contentDocument?.URL;
    if (url) onNavigationStateChange?.({ url });
  };

  return (
    <View style={[styles.container, containerStyle]}>
      <iframe
        ref={frame}
        src={source.uri}
        title={accessibilityLabel}
        scrolling={scrollEnabled ? undefined : 'no'}
        onLoad={reportLoad}
        style={{ flex: 1, border: 0 }}
      />
      {isLoading && <ActivityIndicator style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
