import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Icon, Touchable } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';
import { cartMessages } from '../../messages';

export function CartImportItemsRow({ onPress }: { onPress: () => void }) {
  const t = useText();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <View style={styles.circle}>
        <Icon name="all-categories" size={vp(20)} />
      </View>
      <Text style={[Typography.body4, Styles.flex1]}>{t(cartMessages.importTitle)}</Text>
      <Icon name="chevron-right" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    ...Styles.rowCenterItems,
    gap: vp(12),
    margin: vp(16),
    marginBottom: 0,
    padding: vp(10),
    borderWidth: 2,
    borderRadius: 16,
    borderColor: Colors.supportSecondary100,
  },
  circle: {
    ...Styles.centerContent,
    width: vp(42),
    height: vp(42),
    borderRadius: vp(21),
    backgroundColor: Colors.supportPrimary100,
  },
});
