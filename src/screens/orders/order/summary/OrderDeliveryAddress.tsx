import { StyleSheet, Text, View } from 'react-native';
import { Divider } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface OrderDeliveryAddressProps {
  deliveryAddressLabel: string;
  address?: string;
  apartmentNumber?: string;
  riderNote?: string;
}

export function OrderDeliveryAddress({
  deliveryAddressLabel,
  address,
  apartmentNumber,
  riderNote,
}: OrderDeliveryAddressProps) {
  return (
    <View style={Styles.marginTop8}>
      <Divider />
      <Text role="heading" style={[Typography.hero3, Styles.marginBottom8]}>
        {deliveryAddressLabel}
      </Text>
      <Text style={Typography.body315}>{address}</Text>
      {!!apartmentNumber && <Text style={styles.detail}>{`Appt. ${apartmentNumber}`}</Text>}
      {!!riderNote && <Text style={styles.detail}>{riderNote}</Text>}
      <Divider style={Styles.marginTop20} />
    </View>
  );
}

const styles = StyleSheet.create({
  detail: { ...Typography.body315, marginTop: vp(2), color: Colors.supportSecondary700 },
});
