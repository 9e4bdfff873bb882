import { FormattedMessage } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function OrderEta({ eta }: { eta: string }) {
  return (
    <View style={styles.pill}>
      <View style={styles.icon}>
        <Icon name="eta-biker" size={vp(17)} color={Colors.supportPrimary400} />
      </View>
      <Text style={Typography.label113}>
        <FormattedMessage
          id="4cK2BG"
          defaultMessage="Estimated delivery time: {eta}"
          values={{ eta }}
        />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...Styles.rowCenterItems,
    alignSelf: 'center',
    gap: vp(8),
    marginVertical: vp(12),
    padding: vp(4),
    paddingRight: vp(14),
    borderRadius: vp(18),
    backgroundColor: Colors.supportPrimary100,
  },
  icon: {
    ...Styles.centerContent,
    width: vp(28),
    height: vp(28),
    borderRadius: vp(14),
    backgroundColor: Colors.backgroundPrimary300,
  },
});
