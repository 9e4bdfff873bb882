import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, LiveText } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function ProgressiveProfilingCompleteView({ isWidget }: { isWidget: boolean }) {
  const t = useText();
  return (
    <View style={styles.view}>
      {!isWidget && <Icon name="twinkle-stars" size={vp(96)} color={Colors.accentSecondary600} />}
      <LiveText
        role="alert"
        style={[isWidget ? Typography.hero1 : Typography.hero132, styles.text, styles.title]}
      >
        {t('Thank you for your participation!')}
      </LiveText>
      <Text style={[Typography.body3, styles.text]}>
        {t('Together we will be building a Tovu designed specially for you!')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { alignItems: 'center', gap: vp(12) },
  text: { ...Styles.centerText, color: Colors.white },
  title: { textTransform: 'uppercase' },
});
