import { clamp } from 'es-toolkit/math/clamp';
import { StyleSheet, Text, View } from 'react-native';
import requestPushPermission from '@/assets/images/requestPushPermission.webp';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { Icon, NimboImage } from '@/ui';
import { Colors, Typography, WINDOW_HEIGHT, vp } from '@/ui/theme';

/** Shorter on a short phone, so that both buttons show without scrolling. */
const PICTURE_HEIGHT = clamp(WINDOW_HEIGHT - vp(470), vp(160), vp(335));

/** The header picture, with a sample notification over its lower edge. */
export function PushRequestPicture() {
  const t = useText();
  return (
    <View aria-hidden>
      <NimboImage
        source={requestPushPermission}
        priority="high"
        contentFit="cover"
        style={styles.picture}
      />
      <View style={styles.card}>
        <Icon name="discount" size={36} />
        <Text style={styles.text}>{t('{appName} | Deals for you', { appName: APP_NAME })}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: PICTURE_HEIGHT, backgroundColor: Colors.accentPrimary300 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: vp(12),
    width: vp(333),
    height: vp(70),
    marginTop: -vp(28),
    marginBottom: vp(20),
    paddingHorizontal: vp(16),
    borderRadius: vp(10),
    backgroundColor: Colors.backgroundPrimary10,
    shadowColor: Colors.supportPrimary500,
    shadowOffset: { width: 1, height: 4 },
    shadowOpacity: 0.15,
    shadowRadius: 10,
    elevation: 2,
  },
  text: { ...Typography.h1, color: Colors.accentSecondary50 },
});
