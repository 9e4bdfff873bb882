import { StyleSheet, Text, View } from 'react-native';
import { BackButton, generateTestID } from '@/ui';
import { Styles, Typography, vp } from '@/ui/theme';

interface CheckoutHeaderContainerProps {
  title: string;
  onBackPress: () => void;
}

export function CheckoutHeaderContainer({ title, onBackPress }: CheckoutHeaderContainerProps) {
  return (
    <View {...generateTestID('checkout-header-container')} style={styles.row}>
      <View style={Styles.flex1}>
        <BackButton onPress={() => onBackPress()} />
      </View>
      <Text role="heading" adjustsFontSizeToFit numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={Styles.flex1} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { ...Styles.rowCenterItems, height: vp(52), paddingHorizontal: vp(16) },
  title: { ...Typography.h1, flex: 4, textAlign: 'center' },
});
