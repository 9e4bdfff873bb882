import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useLocalizedBalance } from '@/i18n/currency';
import { useText } from '@/i18n/useText';
import { Icon, IconButton, RichText, generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function OrderEarnedPoints({ earnedPoints }: { earnedPoints: number }) {
  const t = useText();
  const { navigate } = useNavigation();
  const message = t(
    'You earned <strong>{points} {count, plural, one {point} other {points}}</strong> in this order',
    {
      count: earnedPoints,
      points: useLocalizedBalance()(earnedPoints),
      strong: (parts: string[]) => `<strong>${parts.join('')}</strong>`,
    },
  );
  return (
    <View {...generateTestID('order-earned-points')} style={styles.row}>
      <Icon name="club-tovu-square" size={vp(42)} />
      <RichText text={`<p>${message}</p>`} stylesheet={textStyles} style={Styles.flex1} />
      <IconButton
        iconName="info"
        iconSize={vp(20)}
        iconColor={Colors.accentPrimary500}
        accessibilityLabel={t('About points')}
        testID="info-icon"
        hitSlop={12}
        onPress={() => navigate('PointsExplanationScreen')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowCenterItems,
    gap: vp(12),
    marginVertical: vp(8),
    padding: vp(12),
    borderRadius: vp(16),
    backgroundColor: Colors.supportPrimary100,
  },
});

const textStyles = StyleSheet.create({
  p: Typography.subtitle2,
  strong: { ...Typography.subtitle1, color: Colors.accentPrimary500 },
});
