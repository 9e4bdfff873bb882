import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, WINDOW_WIDTH, vp } from '@/ui/theme';

/** At full size the illustration would run under the labels on a narrow phone. */
const ICON_SCALE = Math.min(1, vp(1));

/** Invites the customer to ask for a product that the shop lacks. */
export function ProductRequestWidget() {
  const t = useText();
  const { navigate } = useNavigation();
  return (
    <Touchable
      testID="product-request-widget-button"
      activeOpacity={0.7}
      onPress={() => navigate('ProductRequestScreen')}
      style={[styles.card, { backgroundColor: Colors.accentSecondary400 }]}
    >
      <WidgetIcon />
      <View style={styles.labels}>
        <Text style={[Typography.hero2, { color: Colors.supportPrimary500 }]}>
          {t('Which product would you like to find at Tovu?')}
        </Text>
        <Text style={[Typography.button1, { color: Colors.accentPrimary500 }]}>
          {t('Tell us!')}
        </Text>
      </View>
    </Touchable>
  );
}

const WidgetIcon = () => (
  <View style={styles.icon}>
    <Icon name="product-request" width={221 * ICON_SCALE} height={121 * ICON_SCALE} />
  </View>
);

const styles = StyleSheet.create({
  card: {
    ...Styles.row,
    alignSelf: 'center',
    width: WINDOW_WIDTH - vp(35),
    overflow: 'hidden',
    borderRadius: vp(16),
  },
  labels: {
    width: '65%',
    gap: vp(12),
    paddingVertical: vp(18),
    paddingLeft: vp(16),
    paddingRight: vp(36),
  },
  icon: { position: 'absolute', top: 12, right: -47 * ICON_SCALE },
});
