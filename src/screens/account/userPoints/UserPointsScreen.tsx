import { StyleSheet, Text, View } from 'react-native';
import { useLocalizedNumber } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { useCloseSheet } from '@/navigation/useCloseSheet';
import { GeneralButton, LoadedContent, MARKUP, Sheet } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { accountMessages } from '../messages';
import { PointsParagraph } from '../points/PointsParagraph';
import { useCustomerData } from '../points/useCustomerData';

export function UserPointsScreen() {
  const t = useText();
  const close = useCloseSheet();
  const { points, isLoading, error, retry } = useCustomerData();
  const hasBalance = !isLoading && !error;
  return (
    <Sheet
      title={t('My Points')}
      contentContainerStyle={styles.sheet}
      onClose={close}
      footer={hasBalance && <GeneralButton label={t(accountMessages.gotIt)} onPress={close} />}
    >
      <LoadedContent isLoading={isLoading} error={error} onRetry={retry} style={styles.state}>
        <Points count={Number(points)} />
      </LoadedContent>
    </Sheet>
  );
}

function Points({ count }: { count: number }) {
  const t = useText();
  const balance = t('{count, plural, =0 {{points} Points} one {1 Point} other {{points} Points}}', {
    count,
    points: useLocalizedNumber(count),
  });
  return (
    <View style={styles.content}>
      <View style={styles.pill}>
        <Text style={styles.balance}>{balance.toLowerCase()}</Text>
      </View>
      <Text role="heading" style={styles.headline}>
        {t('Wallet has become points!')}
      </Text>
      <Text role="heading" style={styles.heading}>
        {t('What are points?')}
      </Text>
      <PointsParagraph
        html={t(
          'Points are a type of <em>benefit</em>, used at the time of <em>payment for your purchase</em> as a discount.',
          MARKUP,
        )}
      />
      <Text role="heading" style={styles.heading}>
        {t('How do I earn these points?')}
      </Text>
      <PointsParagraph
        html={t(
          'You earn points when you <em>refer a friend</em> or when you <em>participate in a promotion</em> worth points!',
          MARKUP,
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: { height: vp(520) },
  state: { height: vp(340) },
  content: { gap: vp(6), paddingHorizontal: vp(20), paddingTop: vp(12) },
  pill: {
    alignSelf: 'center',
    paddingHorizontal: vp(28),
    paddingVertical: vp(12),
    borderRadius: vp(32),
    backgroundColor: Colors.highlightPrimary50,
  },
  balance: { ...Typography.hero132, color: Colors.supportPrimary400 },
  headline: { ...Typography.hero2, ...Styles.centerText, marginTop: vp(14) },
  heading: { ...Typography.body1, marginTop: vp(14) },
});
