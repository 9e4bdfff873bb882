import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { RootStackParamList } from '@/navigation/routes';
import { IS_ANDROID } from '@/platform/constants';
import { CircularProgressBar } from '@/ui';
import { Colors, Styles, WINDOW_HEIGHT, vp } from '@/ui/theme';
import { ClickToPayWebView } from '../ClickToPayWebView';
import { useClickToPayWebViewOnMessageCallback } from './useClickToPayWebViewOnMessageCallback';
import { useClickToPayWebViewSource } from './useClickToPayWebViewSource';

const MIN_HEIGHT = vp(370);
/** The part of the window that the sheet's frame and the screen behind it keep. */
const RESERVED_HEIGHT = vp(IS_ANDROID ? 230 : 290);

export function ClickToPayContainer({
  orderId,
  adyenSession,
}: RootStackParamList['ClickToPayScreen']) {
  const { top } = useSafeAreaInsets();
  const source = useClickToPayWebViewSource({ adyenSession });
  const onMessage = useClickToPayWebViewOnMessageCallback(orderId);
  const height = Math.max(WINDOW_HEIGHT - top - RESERVED_HEIGHT, MIN_HEIGHT);

  return (
    <View style={[{ height }, !source && styles.loading]}>
      {source ? (
        <ClickToPayWebView source={source} scrollEnabled={false} onMessage={onMessage} />
      ) : (
        <CircularProgressBar />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { ...Styles.centerContent, borderTopWidth: 1, borderTopColor: Colors.borderNeutralMain },
});
