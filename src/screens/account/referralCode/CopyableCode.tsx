import { StyleSheet, Text, View } from 'react-native';
import { useText } from '@/i18n/useText';
import { Toast, Touchable, useCopy } from '@/ui';
import { Colors, Styles, Typography, vp } from '@/ui/theme';

export function CopyableCode({ code }: { code: string }) {
  const t = useText();
  const { copy, notice } = useCopy();
  return (
    <View style={styles.column}>
      <View style={styles.box}>
        <Text selectable style={styles.code}>
          {code}
        </Text>
        <Touchable touchArea={14} onPress={() => copy(code)}>
          <Text style={styles.copy}>{t('Copy code')}</Text>
        </Touchable>
      </View>
      <Toast {...notice} containerStyle={styles.notice} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: vp(8) },
  box: {
    ...Styles.rowBetweenCenterItems,
    gap: vp(12),
    padding: vp(16),
    borderRadius: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.accentPrimary300,
    backgroundColor: Colors.backgroundPrimary300,
  },
  code: { ...Typography.hero1, flexShrink: 1, letterSpacing: 1 },
  copy: { ...Typography.body4, color: Colors.accentPrimary500 },
  notice: { paddingVertical: vp(8) },
});
