import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

interface EtaPillProps {
  icon: IconName;
  /** Draws the pill in the colours of the plus assortment. */
  isPlus?: boolean;
  children: ReactNode;
}

/** Says when a placed order arrives. */
export function EtaPill({ icon, isPlus, children }: EtaPillProps) {
  return (
    <View style={[styles.pill, isPlus && styles.plusPill]}>
      <View style={[styles.icon, isPlus && styles.plusIcon]}>
        <Icon name={icon} size={vp(17)} color={Colors.supportPrimary400} />
      </View>
      <Text style={styles.text}>{children}</Text>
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
