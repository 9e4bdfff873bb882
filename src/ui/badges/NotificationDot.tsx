import { StyleSheet, View } from 'react-native';
import dot from '@/assets/animations/notificationDot.json';
import { useText } from '@/i18n/useText';
import { LottiePlayer } from '@/platform/lottie/LottiePlayer';
import { tintAnimation } from '../images/tintAnimation';
import { Colors } from '../theme/colors';
import { Styles } from '../theme/styles';
import { vp } from '../theme/vp';

const tintedDot = tintAnimation(dot, Colors.accentPrimary500);

/** A pulsing dot that marks unread news. */
export function NotificationDot() {
  const t = useText();
  return (
    <View testID="notification-dot" role="img" aria-label={t('new messages')} style={styles.box}>
      <LottiePlayer source={tintedDot} autoPlay loop resizeMode="cover" style={Styles.fullSize} />
    </View>
  );
}

const styles = StyleSheet.create({ box: { width: vp(16), height: vp(16) } });
