import { StyleSheet, Text, View } from 'react-native';
import { generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface CheckoutTotalAmountViewProps {
  leftText: string;
  rightText: string;
}

export function CheckoutTotalAmountView({ leftText, rightText }: CheckoutTotalAmountViewProps) {
  return (
    <View {...generateTestID('checkout-floating-total-view')} style={styles.bar}>
      <Text {...generateTestID('checkout-floating-total-left-text')} style={Typography.subtitle3}>
        {`${leftText}:`}
      </Text>
      <Text {...generateTestID('checkout-floating-total-right-text')} style={Typography.label115}>
        {rightText}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    ...Styles.rowBetweenCenterItems,
    height: vp(35),
    paddingHorizontal: vp(16),
    borderRadius: vp(8),
    backgroundColor: Colors.supportPrimary50,
    boxShadow: '0 -2px 8px rgba(13, 41, 100, 0.1)',
  },
});
