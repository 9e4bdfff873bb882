import { StyleSheet, Text, View } from 'react-native';
import { APP_NAME } from '@/i18n/appNames';
import { useText } from '@/i18n/useText';
import { GeneralButton, Icon } from '@/ui';
import { Colors, Typography, vp } from '@/ui/theme';

/** Stands in for the feed when its schedule could not be loaded. */
export function ErrorBanner({ onRefreshPress }: { onRefreshPress?: () => void }) {
  const t = useText();
  const body = [Typography.body3, styles.text];
  return (
    <View style={styles.banner}>
      <Icon name="apple-empty-state" />
      <Text role="heading" style={[Typography.hero2, styles.text]}>
        {t('Whoops!')}
      </Text>
      <Text style={body}>{t('Please pull down to refresh the page.')}</Text>
      <Text style={[body, styles.wayOut]}>
        {t(
          'If that doesn’t work, feel free to explore{br}{appName}’s products by clicking the search icon{br}in the navigation bar below.',
          { br: '\n', appName: APP_NAME },
        )}
      </Text>
      <GeneralButton
        label={t('Refresh page')}
        onPress={() => onRefreshPress?.()}
        containerStyle={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    marginHorizontal: vp(20),
    paddingTop: vp(35),
    paddingBottom: vp(60),
    borderRadius: vp(16),
    backgroundColor: Colors.backgroundPrimary50,
  },
  text: { marginTop: vp(10), textAlign: 'center', color: Colors.accentSecondary300 },
  wayOut: { width: '100%', marginTop: vp(26), letterSpacing: -0.8 },
  button: { width: vp(240), marginTop: vp(16) },
});
