import { useIntl } from 'react-intl';
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { type SlotTimes, getFormattedScheduledEtaTitle } from './getFormattedScheduledEtaTitle';

interface OrderScheduledEtaProps extends SlotTimes {
  isPlusEnabled?: boolean;
}

/** The slot of a placed order, as a pill. */
export function OrderScheduledEta({ beginSlot, endSlot, isPlusEnabled }: OrderScheduledEtaProps) {
  const intl = useIntl();
  return (
    <View style={[styles.pill, isPlusEnabled && styles.plusPill]}>
      <View style={[styles.icon, isPlusEnabled && styles.plusIcon]}>
        <Icon name="clock" size={vp(17)} color={Colors.supportPrimary400} />
      </View>
      <Text style={styles.text}>{getFormattedScheduledEtaTitle({ beginSlot, endSlot, intl })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...Styles.rowCenterItems,
    alignSelf: 'center',
    gap: vp(8),
    maxWidth: '100%',
    marginVertical: vp(12),
    padding: vp(6),
    paddingRight: vp(14),
    borderRadius: vp(24),
    backgroundColor: Colors.supportPrimary100,
  },
  plusPill: {
    borderWidth: vp(2),
    borderColor: Colors.brandSecondary200,
    backgroundColor: Colors.white,
  },
  icon: {
    ...Styles.centerContent,
    width: vp(28),
    height: vp(28),
    borderRadius: vp(14),
    backgroundColor: Colors.backgroundPrimary300,
  },
  plusIcon: { backgroundColor: Colors.brandSecondary200 },
  text: { ...Typography.label1, flexShrink: 1 },
});
