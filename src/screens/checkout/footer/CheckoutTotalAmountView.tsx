import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { announce } from '@/platform/device/announce';
import { generateTestID } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface CheckoutTotalAmountViewProps {
  leftText: string;
  rightText: string;
}

/** What is left to pay. Screen readers say it again when a choice has changed it. */
export function CheckoutTotalAmountView({ leftText, rightText }: CheckoutTotalAmountViewProps) {
  const lastAmount = useRef(rightText);
  const sayTotal = useEffectEvent(() => announce(`${leftText}: ${rightText}`));
  useEffect(() => {
    if (rightText && rightText !== lastAmount.current) sayTotal();
    lastAmount.current = rightText;
  }, [rightText]);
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
