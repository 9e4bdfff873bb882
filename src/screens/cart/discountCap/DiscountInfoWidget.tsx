/*
 * Renders a one-line notice with an Info button when a discount cap is given. The cap's value is
 * not displayed; it only decides whether the line appears.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Styles, Typography, vp } from '@/ui/theme';
import { InfoButton } from './InfoButton';

interface DiscountInfoWidgetProps {
  maxDiscountCap?: number | null;
  hideInfoIcon?: boolean;
  onPress?: () => void;
}

/** One line that says that the discount cap is reached. */
export function DiscountInfoWidget({
  maxDiscountCap,
  hideInfoIcon,
  onPress,
}: DiscountInfoWidgetProps) {
  const t = useText();
  // Null, undefined and 0 all count as having no cap, so a caller can pass the value on without
  // checking it first.
  if (!maxDiscountCap) return null;
  return (
    <View style={styles.row}>
      <Text style={[Typography.label2, Styles.flex1]}>
        {t('You have unlocked the maximum amount of discounts on this order.')}
      </Text>
      <InfoButton onPress={onPress} hideIcon={hideInfoIcon} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { ...Styles.rowCenterItems, gap: vp(16) } });
