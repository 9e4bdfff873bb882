import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { PLUS_ASSORTMENT_APP_NAME } from '@/i18n/appNames';
import { useAppSelector } from '@/state/access';
import { selectIsTovuPlusModeSelected } from '@/state/hub/hubSelectors';
import { Icon } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

/** Names the plus assortment while the customer is in it. */
export function AssortmentLabelContainer({ style }: { style?: StyleProp<ViewStyle> }) {
  const isPlus = useAppSelector(selectIsTovuPlusModeSelected);
  if (!isPlus) return null;
  return (
    <View style={[styles.pill, style]}>
      <Icon name="super-tovu" size={vp(16)} color={Colors.supportPrimary500} />
      <Text style={styles.label}>{PLUS_ASSORTMENT_APP_NAME}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    ...Styles.rowCenterItems,
    alignSelf: 'center',
    gap: vp(5),
    height: vp(24),
    paddingHorizontal: vp(10),
    borderRadius: vp(12),
    backgroundColor: Colors.accentSecondary800,
  },
  label: { ...Typography.label1, color: Colors.supportPrimary500 },
});
